using Brannock.ScreenManagement;
using Engine;

/// <summary>Shows the licences of what the game is built on.</summary>
public sealed class LicenseDialog : CommonDialog
{
    [Fill]
    private Label text;

    public override void OnInitialize(ScreenData screenData)
    {
        base.OnInitialize(screenData);
        using var license = new StreamReader(typeof(LicenseDialog).Assembly.GetManifestResourceStream("License")!);
        text.Text = license.ReadToEnd();
    }
}
