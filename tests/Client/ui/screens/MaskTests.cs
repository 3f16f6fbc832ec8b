using Brannock.ScreenManagement;
using Engine;
using Xunit;

namespace Client.Tests;

public sealed class MaskTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly ScreenMask mask = new SceneObject("Mask").AddComponent<ScreenMask>();
    private readonly OpacityGroup look;

    public MaskTests()
    {
        look = mask.GetComponent<OpacityGroup>()!;
        mask.SceneObject.SetActive(false);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheMaskStaysUntilTheLastLockIsBack()
    {
        var first = mask.Show("first");
        var second = mask.Show("second");
        game.Run(0.3);
        mask.Hide(first);
        mask.Hide(first);
        mask.Hide(null);
        game.Run(0.3);
        Assert.Equal((true, 0.5f), (mask.SceneObject.IsActive, look.Opacity));
        mask.Hide(second);
        game.Run(0.1);
        Assert.True(mask.SceneObject.IsActive);
        game.Run(0.15);
        Assert.False(mask.SceneObject.IsActive);
        Assert.True(first.IsValid);
    }

    [Fact]
    public void AMaskThatIsShownAgainWhileItFadesStays()
    {
        var old = mask.Show("old");
        game.Run(0.3);
        mask.Hide(old);
        game.Run(0.1);
        var held = mask.Show("new");
        game.Run(0.12);
        Assert.Equal((true, 0.5f), (mask.SceneObject.IsActive, look.Opacity));
        mask.ClearAllLocks();
        mask.Hide(held);
        game.Run(0.3);
        Assert.Equal((false, false), (mask.SceneObject.IsActive, held.IsValid));
    }
}
