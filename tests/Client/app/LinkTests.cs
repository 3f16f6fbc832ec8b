/*
 * Hands links to UrlSchemeManager and checks which of them change the reserved invitation code of
 * the player.
 */
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class LinkTests : IDisposable
{
    private readonly PlayerFolder player = new();
    private readonly GameScreen game = new();

    public void Dispose()
    {
        game.Dispose();
        player.Dispose();
    }

    /// <summary>
    /// In the second case the first code wins, its escapes are resolved, and "&amp;amp;" parts the
    /// fields as "&amp;" does. The name "code" must be in small letters.
    /// </summary>
    [Theory]
    [InlineData("ninefold://invite?code=0000000007", "0000000007")]
    [InlineData("ninefold://invite?other=1&amp;code=a%2Fb%20c&code=second", "a/b c")]
    [InlineData("ninefold://invite?Code=7", "before")]
    [InlineData("ninefold://invite?code=..", "before")]
    [InlineData("ninefold://invite?code=", "before")]
    [InlineData("ninefold://shop?code=7", "before")]
    [InlineData("no link at all", "before")]
    [InlineData("", "before")]
    public void OnlyAnInvitationLeavesACode(string link, string code)
    {
        var links = new SceneObject("Links").AddComponent<UrlSchemeManager>();
        // A known value beforehand shows that a refused link leaves the code alone.
        GameDatabase.Player.SetInvitedReserveCode("before");
        links.OnReceiveMessage(link);
        Assert.Equal(code, GameDatabase.Player.InvitedReserveCode);
        // With 65 characters the code is too long, and the one held before must stay.
        links.OnReceiveMessage($"ninefold://invite?code={new string('7', 65)}");
        Assert.Equal(code, GameDatabase.Player.InvitedReserveCode);
    }
}
