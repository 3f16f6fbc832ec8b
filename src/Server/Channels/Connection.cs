/*
 * Runs one websocket with two loops: ReceiveAllAsync handles messages one after another, while
 * SendAllAsync drains the outgoing queue. Each parsed frame is handled within the database's work,
 * where the members are changed too. Messages enter the queue only after commit, and each change
 * of membership registers its own undoing for a rollback. RunAsync ties the loops together and
 * cleans up; ShutOutAsync ends the connection from outside.
 */
using System.Buffers;
using System.Net.WebSockets;
using System.Text.Json;
using System.Threading.Channels;
using Microsoft.AspNetCore.Http;
using Server.Api;
using Server.Faults;
using Server.State;

namespace Server.Channels;

/// <summary>The socket of one game: a line of messages each way, and the topics that the player is on.</summary>
internal sealed class Connection(WebSocket socket, HttpContext context, int playerId, World world)
{
    /// <summary>
    /// In bytes, over all parts of a message: 65,536 still pass.
    /// </summary>
    private const int LongestMessage = 1 << 16;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(2);

    /// <summary>
    /// Unbounded, so TryWrite never waits for a slow game and fails only once the writer is
    /// completed.
    /// </summary>
    private readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>(new UnboundedChannelOptions { SingleReader = true });
    /// <summary>
    /// By topic, so a player is on each at most once per connection.
    /// </summary>
    private readonly Dictionary<string, Member> members = [];
    private readonly TaskCompletionSource ended = new(TaskCreationOptions.RunContinuationsAsynchronously);
    /// <summary>
    /// Null until ShutOutAsync sets the reason; volatile, since both loops and senders read it from
    /// other threads.
    /// </summary>
    private volatile string? end;
    private int handled;
    private int sent;

    public string Address { get; } = ChannelHub.AddressFor(context);

    public string Path { get; } = context.Request.Path.Value!.TrimStart('/');

    public int PlayerId => playerId;

    public IEnumerable<Member> Members => members.Values;

    /// <summary>
    /// Handled is read before sent, so a message counted as handled has its queued replies counted
    /// too.
    /// </summary>
    public ChannelTraffic Traffic => new(Volatile.Read(ref handled), Volatile.Read(ref sent));

    /// <summary>Lives until either side ends the connection.</summary>
    public async Task RunAsync(CancellationToken cancel)
    {
        var sending = SendAllAsync(cancel);
        try
        {
            await ReceiveAllAsync(cancel);
        }
        catch (Exception error) when (IsEnd(error))
        {
            // The game went without a word.
        }
        finally
        {
            // The writer has to be completed before sending is awaited, or SendAllAsync would go
            // on waiting for messages.
            outgoing.Writer.TryComplete();
            // Leave removes from members, so the loop walks a copy of the keys.
            world.Database.Run(() => members.Keys.ToList().ForEach(Leave));
            await sending;
            ended.SetResult();
        }
    }

    /// <summary>Hears and says no more, but for the reason. A game that does not answer it is cut off.</summary>
    public async Task ShutOutAsync(string reason)
    {
        // Set before the writer is completed, because SendAllAsync looks for the reason as soon as
        // the queue has run dry.
        end = reason;
        outgoing.Writer.TryComplete();
        await Task.WhenAny(ended.Task, Task.Delay(patience));
        if (!ended.Task.IsCompleted)
            Abort();
    }

    public void Abort() => context.Abort();

    /// <summary>Goes out once the work that sends it has committed.</summary>
    public void Send(Frame frame)
    {
        if (IsLost() || end is not null)
            return;
        // Written out now, so later changes to the payload do not reach the game.
        var message = Contract.Write(frame);
        world.Database.AfterCommit(() =>
        {
            // Counted before it is queued, so the game cannot receive a message that Sent leaves
            // out.
            Interlocked.Increment(ref sent);
            outgoing.Writer.TryWrite(message);
        });
    }

    public void Leave(string topic)
    {
        // Leaving a topic that the player is not on does nothing, which Join relies on.
        if (!members.Remove(topic, out var member))
            return;
        world.Database.OnRollback(() => members[topic] = member);
        world.Channels.FindTopic(topic)!.OnLeft(member);
    }

    private static bool IsEnd(Exception error) => error is WebSocketException or OperationCanceledException;

    private bool IsLost() => world.Faults.Take(Path, fault => fault.Kind == FaultKind.Silent) is not null;

    private async Task SendAllAsync(CancellationToken cancel)
    {
        try
        {
            await foreach (var message in outgoing.Reader.ReadAllAsync(cancel))
                await socket.SendAsync(message, WebSocketMessageType.Text, true, cancel);
            // Reached once the queued messages are out, so the reason comes last.
            if (end is not null)
                await socket.CloseOutputAsync(WebSocketCloseStatus.PolicyViolation, end, cancel);
        }
        catch (Exception error) when (IsEnd(error))
        {
            // The receiving side ends too.
        }
    }

    private async Task ReceiveAllAsync(CancellationToken cancel)
    {
        var message = new ArrayBufferWriter<byte>();
        while (true)
        {
            var part = await socket.ReceiveAsync(message.GetMemory(4096), cancel);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, cancel);
                return;
            }

            message.Advance(part.Count);
            // Checked after every part, so an overlong message ends the connection before it is
            // complete.
            if (message.WrittenCount > LongestMessage)
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.MessageTooBig, null, cancel);
                return;
            }

            if (!part.EndOfMessage)
                continue;
            if (!IsLost() && end is null)
                Receive(message.WrittenMemory);
            // Receive works on this very buffer and has returned by now, so the space can be used
            // again.
            message.ResetWrittenCount();
            // Dropped and faulty messages count too; otherwise the game's count of sent messages
            // would never be matched.
            Interlocked.Increment(ref handled);
        }
    }

    /// <summary>
    /// Broken JSON is logged and gets no reply, since there is no frame to answer. A Refusal is
    /// answered with "error", and other exceptions are logged as well.
    /// </summary>
    private void Receive(ReadOnlyMemory<byte> message)
    {
        Frame frame;
        try
        {
            using var text = JsonDocument.Parse(message);
            frame = Contract.Read<Frame>(text.RootElement);
        }
        catch (JsonException error)
        {
            world.Log($"A message on {Path} breaks the contract: {error.Message}");
            return;
        }

        try
        {
            world.Database.Run(() => Handle(frame));
        }
        catch (Refusal)
        {
            Send(frame.Reply("error"));
        }
        catch (Exception error)
        {
            world.Log($"{frame.Event} on {frame.Topic} failed: {error}");
            Send(frame.Reply("error"));
        }
    }

    private void Handle(Frame frame)
    {
        var fault = world.Faults.Take(frame.Topic)?.Kind;
        if (fault == FaultKind.Silent)
            return;
        // The order of the cases matters: a heartbeat is answered even under a Refuse fault, which
        // stops joining, leaving and sending.
        switch (frame.Event)
        {
            case "heartbeat" when frame.Topic == "phoenix":
                Send(frame.Reply("ok"));
                break;
            case var _ when fault == FaultKind.Refuse:
                throw new Refusal(ResultCode.Refused);
            case "phx_join":
                Join(frame);
                break;
            case "phx_leave":
                Leave(frame.Topic);
                break;
            default:
                Deliver(frame);
                break;
        }
    }

    private void Join(Frame frame)
    {
        // A game that joins again has lost its place without our knowing.
        Leave(frame.Topic);
        var member = new Member(this, frame.Topic, frame.Ref, (JsonElement)frame.Payload);
        if (world.Channels.FindTopic(frame.Topic) is not { } topic || !topic.Admits(member))
            throw new Refusal(ResultCode.Refused);
        members.Add(frame.Topic, member);
        world.Database.OnRollback(() => members.Remove(frame.Topic));
        // Sent ahead of OnJoined, so the "ok" is registered before anything the topic sends to its
        // new member.
        Send(frame.Reply("ok"));
        topic.OnJoined(member);
    }

    private void Deliver(Frame frame)
    {
        if (frame.Event != "send_message" || !members.TryGetValue(frame.Topic, out var member))
            throw new Refusal(ResultCode.Refused);
        // The "ok" follows only when OnMessage returns; if it throws, Receive answers "error"
        // instead.
        world.Channels.FindTopic(frame.Topic)!.OnMessage(member, (JsonElement)frame.Payload);
        Send(frame.Reply("ok"));
    }
}
