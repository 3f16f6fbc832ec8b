/*
 * Checks two promises of Label: its text follows a term through changes of language until it is
 * given text of its own, and drawing it takes no new memory once things have settled. The first
 * test counts the listeners left behind, the second the bytes allocated.
 */
using Xunit;

namespace Engine.Tests;

public class LabelTests
{
    [Fact]
    public void ATermFollowsTheLanguageUntilTheLabelGetsATextOfItsOwn()
    {
        _ = new Stage();
        var source = new TextSource("Global");
        source.Import("Common", "term,ja,en\nyes,はい,Yes", false);
        Localization.AddSource(source);
        var template = SceneObject.CreateTemplate("Answer");
        template.AddComponent<Label>().Term = "Common/yes";
        var first = template.Copy().GetComponent<Label>()!;
        var second = first.SceneObject.Copy().GetComponent<Label>()!;
        // Being inactive must not keep a label from following the language.
        second.SceneObject.SetActive(false);
        Assert.Equal("はい", first.Text);

        Localization.CurrentLanguageCode = "en";
        Assert.Equal("Yes", first.Text);
        Assert.Equal("Yes", second.Text);

        first.Text = "Perhaps";
        second.SceneObject.Destroy();
        Stage.Current.Frame();
        Localization.CurrentLanguageCode = "ja";
        Assert.Equal("Perhaps", first.Text);
        // Neither the label with its own text nor the destroyed one listens any longer, and the
        // template never holds a subscription.
        Assert.Equal(0, Localization.LanguageChanged.Count);
    }

    [Fact]
    public void LabelsAreDrawnWithoutGarbageAlsoWhileANumberRuns()
    {
        var stage = new Stage();
        new SceneObject("Camera").AddComponent<Camera>();
        var page = new SceneObject("Page");
        page.AddComponent<Canvas>();
        var labels = Enumerable.Range(0, 200).Select(i => new SceneObject($"Label{i}", page).AddComponent<Label>()).ToList();
        foreach (var label in labels)
        {
            label.Text = "所持数 1234567890 枚";
            (label.Wraps, label.HasMarkup) = (false, true);
        }

        // Made beforehand, so that the strings themselves aren't counted as garbage.
        string[] numbers = [.. Enumerable.Range(0, 100).Select(i => $"<color=#ffcc00>{i}</color> 枚")];
        void Run()
        {
            foreach (var number in numbers)
            {
                labels[0].Text = number;
                stage.Frame();
            }
        }

        // The first run lets buffers and glyphs be made; only the second is measured.
        Run();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // The long text has 14 characters besides its spaces, a quad each. The first label ends
        // with 99 枚, which is 3, so 199 * 14 + 3 = 2789.
        Assert.InRange(stage.Service<Renderer>().List.QuadCount, 199 * 14, 200 * 14);
        Assert.Equal(1, stage.Service<Renderer>().List.BatchCount);
    }
}
