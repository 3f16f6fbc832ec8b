/*
 * Checks that local notices appear in the UIManager's banner one at a time and that it is empty
 * before and after them.
 */
using Brannock.Notification;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class NoticeTests : IDisposable
{
    private readonly GameScreen game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void NoticesShowOneAfterTheOther()
    {
        new SceneObject("GameEngine").AddComponent<GameEngine>();
        var banner = game.Make("UIManager").Find("banner")!;
        game.Run();
        // Box is pushed first but with the larger number, 2 against 1, so Hearts shows before it.
        NotificationUtil.LocalPush("Box", "open", 2, 1);
        NotificationUtil.LocalPush("Hearts", "full", 1, 1);
        Assert.Equal("", Shown(0.5));
        Assert.Equal("Hearts full", Shown(3));
        Assert.Equal("Box open", Shown(4));
        Assert.Equal("", Shown(5));

        // The seconds add up from call to call, so the checks fall at 0.5, 3.5, 7.5 and 12.5. A
        // hidden banner reads as empty text.
        string Shown(double seconds)
        {
            game.Run(seconds);
            return banner.IsActive ? string.Join(' ', banner.GetComponentsBelow<Label>().Select(label => label.Text)) : "";
        }
    }
}
