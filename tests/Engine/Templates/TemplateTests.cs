using Xunit;

namespace Engine.Tests;

public class TemplateTests
{
    private static readonly Sprite star = new("common/star", new Texture("common/star", 1, 1), new Rect(0, 0, 1, 1));

    [Fact]
    public void TheExampleFillsItsDialog()
    {
        _ = new Stage();
        var assets = new TemplateAssets(Path.Combine(AppContext.BaseDirectory, "Templates/Example"), star);
        Assert.Empty(assets.Errors);

        var dialog = assets.Get<SceneObject>("ExampleDialog").Copy().GetComponent<ExampleDialog>()!;
        Assert.Equal((PopupType.Smooth, 20, 1), (dialog.PopupType, dialog.Limits.Max, dialog.Limits.Min));
        Assert.Equal(("Example/title", "Example/intro"), (dialog.SceneObject.Children[0].GetComponent<Label>()!.Term, dialog.IntroText.Term));
        Assert.Equal((40, Color.Black), (dialog.IntroText.Size, dialog.IntroText.Color));
        Assert.Equal([1, 1, 0.5f], dialog.Stars.Select(picture => picture.Color.A));
        Assert.All(dialog.Stars, picture => Assert.Same(star, picture.Sprite));
        Assert.Equal((560, 220), (dialog.Rows.Rect.Width, dialog.Rows.Rect.Height));
        Assert.Equal(8, dialog.SceneObject.Find("Rows")!.GetComponent<VerticalGroup>()!.Spacing);
        Assert.Equal(["music", "voices"], dialog.Categories.Select(category => category.Name));
        Assert.Equal(["hello you"], dialog.Categories[1].Clips);
        Assert.Equal([1, 0.5f], dialog.Categories[0].Levels!);

        Assert.Same(dialog.No.SceneObject, dialog.CloseButton);
        Assert.Equal(("No", "NoText", "Cross"), (dialog.NoText.Text, dialog.NoText.Name, dialog.NoText.SceneObject.Children[0].Name));
        dialog.Yes.Clicked.Raise();
        dialog.No.Clicked.Raise();
        Assert.Equal(["sound 20001", "yes", "no"], dialog.Log);
    }
}
