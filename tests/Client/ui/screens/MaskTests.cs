/*
 * Tests how a ScreenMask is held by locks: Show hands one out, Hide gives it back, and the mask
 * fades and switches itself off after the last. The times given to Run are chosen to look into the
 * middle of a fade as well as after it.
 */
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
        // The object was given just a ScreenMask, so the OpacityGroup has to come with that
        // component.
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
        // Giving the same lock back twice, or giving back null, must not use up the second lock.
        mask.Hide(first);
        mask.Hide(null);
        game.Run(0.3);
        Assert.Equal((true, 0.5f), (mask.SceneObject.IsActive, look.Opacity));
        mask.Hide(second);
        game.Run(0.1);
        // After 0.1 seconds the mask is still fading and therefore active. After 0.25 seconds it
        // is off.
        Assert.True(mask.SceneObject.IsActive);
        game.Run(0.15);
        Assert.False(mask.SceneObject.IsActive);
        // A lock that was given back stays valid, unlike one dropped by ClearAllLocks.
        Assert.True(first.IsValid);
    }

    [Fact]
    public void Whoever_waits_for_more_than_a_second_is_told_so()
    {
        var whole = game.Make("UIManager").GetComponent<UIManager>()!.ScreenMask!;
        // The second round shows that the waiting time starts again with each Show: the note is
        // hidden at 0.9 seconds and visible at 1.3.
        for (var i = 0; i < 2; i++)
        {
            var held = whole.Show("call");
            game.Run(0.9);
            var note = whole.SceneObject.Find("Waiting")!.GetComponent<OpacityGroup>()!;
            Assert.Equal((1f, 0f), (whole.GetComponent<OpacityGroup>()!.Opacity, note.Opacity));
            game.Run(0.4);
            Assert.Equal(1, note.Opacity);
            whole.Hide(held);
            game.Run(0.3);
        }
    }

    [Fact]
    public void AMaskThatIsShownAgainWhileItFadesStays()
    {
        var old = mask.Show("old");
        game.Run(0.3);
        mask.Hide(old);
        game.Run(0.1);
        // The fade began 0.1 seconds earlier. The new lock has to stop it, or the mask would
        // switch off under its holder.
        var held = mask.Show("new");
        game.Run(0.12);
        Assert.Equal((true, 0.5f), (mask.SceneObject.IsActive, look.Opacity));
        mask.ClearAllLocks();
        mask.Hide(held);
        game.Run(0.3);
        Assert.Equal((false, false), (mask.SceneObject.IsActive, held.IsValid));
    }
}
