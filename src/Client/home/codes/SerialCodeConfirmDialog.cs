using Brannock.ScreenManagement;
using Engine;

/// <summary>Shows the digits of a code once more before it is sent.</summary>
public sealed class SerialCodeConfirmDialog : CommonDialog
{
    [Fill] private List<Label> OutputTexts = [];

    public override void StartLoading(ScreenData screenData)
    {
        foreach (var (text, digit) in OutputTexts.Zip(screenData.GetValue<IEnumerable<string>>("result") ?? []))
            text.Text = digit;
        FinishLoading();
    }
}
