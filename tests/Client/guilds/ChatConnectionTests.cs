/*
 * Checks that leaving a guild's chat closes its connection, however far the connecting has come.
 * One chat manager and one guild serve all rounds, and each round connects, waits a growing number
 * of frames and leaves.
 */
using Engine;
using Game.Const;
using Requests.Http;
using Xunit;

namespace Client.Tests;

public sealed class ChatConnectionTests : IDisposable
{
    private readonly OnlineGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>Whoever opens the guild's page may leave it again at any frame of the connection's making.</summary>
    [Fact]
    public void NoConnectionStaysOpenForAPageThatWasLeft()
    {
        game.Start();
        var isFounded = false;
        new ApiCall(GameUrlBuilder.Guild.Create(), new GuildCreateData { Name = "Fold", Description = "", Approval = 0 }).Send(() => isFounded = true);
        game.Stage.Await(() => isFounded, "There is no guild");
        var chat = new SceneObject("Chat").AddComponent<ChatManager>();
        game.Stage.Await(() => chat.ChatServer is not null);

        // The rounds leave after 0 to 11 frames, so that the departure falls into different stages
        // of connecting.
        for (var frames = 0; frames < 12; frames++)
        {
            // The server is held before connecting, so the last wait looks at the connection of
            // this round.
            var server = chat.ChatServer!;
            // Emptying the list keeps an earlier round's entry request from ending the wait below
            // too soon.
            game.Server.Requests.Take();
            chat.ConnectToGuildChat("", _ => { });
            game.Stage.Await(() => game.Server.Requests.Take().Any(request => request.Path == "guild_chat/entry"));
            for (var frame = 0; frame < frames; frame++)
                game.Run();
            chat.RemoveChatRoom(ChatConst.GUILD_CHAT_ROOM_ID, true);
            game.Run(1);
            game.Stage.Await(() => !server.IsConnected, $"The connection stays when the page is left after {frames} frames");
        }
    }
}
