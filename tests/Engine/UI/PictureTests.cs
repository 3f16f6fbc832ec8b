using Xunit;

namespace Engine.Tests;

public sealed class PictureTests
{
    private readonly Stage stage = new(new SteppedTime());

    [Fact]
    public void ShowsTheSpriteThatItWasAskedForLast()
    {
        var picture = new SceneObject("Row").AddComponent<Picture>();
        picture.Enabled = false;
        var (first, second) = (picture.Expect(), picture.Expect());
        second(Named("second"));
        Assert.True(picture.Enabled);
        first(Named("first"));
        Assert.Equal("second", picture.Sprite?.Name);

        // Where there is none to be had, the last one stays; one that was set meanwhile does too, even if it is none.
        picture.Expect()(null);
        Assert.Equal("second", picture.Sprite?.Name);
        picture.Sprite = null;
        var late = picture.Expect();
        picture.Sprite = null;
        late(Named("late"));
        Assert.Null(picture.Sprite);

        var gone = picture.Expect();
        picture.SceneObject.Destroy();
        stage.Frame();
        gone(Named("gone"));
        Assert.Null(picture.Sprite);
    }

    private static Sprite Named(string name) => new(new Texture(name, 1, 1));
}
