using Engine;

namespace Brannock.Gallery;

/// <summary>A text that gets a sentence more or less, so that all around it has to make room.</summary>
public class GrowingText : Component
{
    private const string Sentence = "山をこえて、竜はとぶ。";

    [Fill]
    private Label text;

    private int count = 3;

    protected override void OnCreated() => Show();

    private void OnClickMore()
    {
        count++;
        Show();
    }

    private void OnClickLess()
    {
        count = Math.Max(1, count - 1);
        Show();
    }

    private void Show() => text.Text = string.Concat(Enumerable.Repeat(Sentence, count));
}
