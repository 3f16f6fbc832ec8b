/*
 * Serves as a small HTTP host on the loopback address, so that tests see the bytes sent and decide
 * those sent back, broken ones included. Accept takes connections in a loop and starts Serve for
 * each, which reads one request, puts it into Requests and lets the answer write the reply.
 * Dispose ends the listener and with it the loop.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests;

/// <summary>A host that shows requests as they came and answers with whatever bytes a test wants.</summary>
internal sealed class RawHost : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free one, which Url can tell only after Start.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly Func<string, Stream, Task> answer;

    /// <param name="answer">Gets the path and writes the reply; the connection closes after it.</param>
    public RawHost(Func<string, Stream, Task> answer)
    {
        this.answer = answer;
        listener.Start();
        _ = Accept();
    }

    public string Url => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}";

    /// <summary>Heads and bodies of all requests.</summary>
    public ConcurrentQueue<string> Requests { get; } = new();

    public static RawHost Answering(string status, string body = "", params string[] headers) =>
        new((_, stream) => Reply(stream, status, Encoding.UTF8.GetBytes(body), headers));

    public static async Task Reply(Stream stream, string status, byte[] body, params string[] headers)
    {
        var lines = headers.Prepend($"HTTP/1.1 {status}").Append($"Content-Length: {body.Length}").Append("Connection: close");
        await stream.WriteAsync(Encoding.UTF8.GetBytes(string.Join("\r\n", lines) + "\r\n\r\n"));
        await stream.WriteAsync(body);
    }

    public void Dispose() => listener.Dispose();

    private async Task Accept()
    {
        try
        {
            // Serve is not awaited, so an answer that waits does not hold up the next connection.
            while (true)
                _ = Serve(await listener.AcceptTcpClientAsync());
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    private async Task Serve(TcpClient client)
    {
        using (client)
        {
            var stream = client.GetStream();
            var request = await ReadRequest(stream);
            // Stored before the answer is written, so a test that has its reply finds the request
            // here.
            Requests.Enqueue(request);
            try
            {
                await answer(request.Split(' ')[1], stream);
            }
            catch (IOException)
            {
                // The program has hung up.
            }
        }
    }

    private static async Task<string> ReadRequest(Stream stream)
    {
        var text = new StringBuilder();
        var buffer = new byte[4096];
        int end;
        // The head ends at the blank line, and the body must follow in full: with the blank line
        // at 100 and a length of 9, reading goes on until 113 characters are there.
        while ((end = text.ToString().IndexOf("\r\n\r\n", StringComparison.Ordinal)) < 0 || text.Length < end + 4 + BodyLength(text.ToString()))
        {
            var read = await stream.ReadAsync(buffer);
            if (read == 0)
                break;
            // Latin1 makes one character of each byte, so the length of the text can be compared
            // with Content-Length, which counts bytes.
            text.Append(Encoding.Latin1.GetString(buffer, 0, read));
        }

        return text.ToString();
    }

    /// <summary>
    /// The name and its blank are 16 characters long; a request without such a line counts as
    /// having no body.
    /// </summary>
    private static int BodyLength(string request) =>
        request.Split("\r\n").FirstOrDefault(line => line.StartsWith("Content-Length: ", StringComparison.Ordinal)) is { } line
            ? int.Parse(line[16..])
            : 0;
}
