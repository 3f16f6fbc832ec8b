/*
 * Makes one button per sample from a tile template and sets up a bare engine, whose UIManager
 * shows the dialogs. A tap registers the dialog's template if needed, fills a ScreenData with
 * sample values and opens the dialog; its results are written to the answer label. The engine is
 * destroyed with the page.
 */
using Brannock.ScreenManagement;
using Engine;

namespace Brannock.Gallery;

/// <summary>Opens every dialog that the game's features share, and tells how it was answered.</summary>
public class DialogsPage : GalleryPage
{
    /// <summary>Each dialog with the texts that it opens with here.</summary>
    [Fill]
    private List<Sample> samples = [];

    [Fill]
    private SceneObject tiles;

    [Fill]
    private SceneObject tile;

    [Fill]
    private Label answerText;

    private SceneObject engine;

    protected override void OnCreated()
    {
        foreach (var sample in samples)
        {
            var button = tile.Copy(tiles);
            button.Name = "Open" + sample.Name;
            button.GetComponentBelow<Label>()!.Text = sample.Name;
            button.GetComponent<Button>()!.Clicked.Add(() => Open(sample));
        }

        // Open uses UIManager.Instance unchecked, so the engine must be there before a button can
        // be tapped.
        engine = BareEngine.Make();
    }

    protected override void OnDestroyed() => engine.Destroy();

    /// <summary>
    /// A result of none of these types gives an empty text.
    /// </summary>
    private static string Describe(ScreenResultBase result) => result switch
    {
        UserNameEditResultData edited => $"{edited.Result} {edited.Name}",
        DialogResultData answer => answer.Result.ToString(),
        ScreenResultData answer => answer.Result,
        _ => "",
    };

    /// <summary>
    /// Texts are looked up each time a dialog is opened, so the next one opened has the new
    /// language.
    /// </summary>
    private void OnClickLanguage() => Localization.CurrentLanguageCode = Localization.CurrentLanguageCode == "ja" ? "en" : "ja";

    private void Open(Sample sample)
    {
        var manager = UIManager.Instance!.FrontDialogManager!;
        // Samples may share a dialog and differ only in type or close button, so its template may
        // already be there.
        if (!manager.HasScreen(sample.Dialog))
            manager.AddExternalScreenTemplate(Bundle.Find<SceneObject>(sample.Dialog));
        answerText.Text = "—";
        // Results are appended, so a dialog that answers twice shows both: "—" becomes "Yes", then
        // "Yes No". TrimStart drops the dash at the first answer.
        var dialog = manager.DisplayDialog(sample.Dialog, MakeData(sample), ScreenOption.OnScreen, result => answerText.Text = $"{answerText.Text} {Describe(result)}".TrimStart('—', ' '));
        if (dialog is WaitDialog)
            UIManager.Instance.WaitForSeconds(2, dialog.CloseScreen);
    }

    /// <summary>Everything that any of them reads.</summary>
    private static ScreenData MakeData(Sample sample)
    {
        var (title, text) = (Localization.Find(sample.Title), Localization.Find(sample.Text));
        var data = new ScreenData();
        data.SetValue("CommonDialogData", new CommonDialogData(title, text, null, null) { Type = sample.Type });
        // The same title and text go in under several names, because one set of data serves
        // dialogs that read different keys.
        foreach (var name in (string[])["title_text", "title"])
            data.SetValue(name, title);
        foreach (var name in (string[])["main_text", "text"])
            data.SetValue(name, text);
        data.SetValue("end_time_text", "all,2030-01-01 12:00:00");
        data.SetValue("username", "黄昏のミナ");
        data.SetValue("new_username", "夜明けのミナ");
        data.SetValue("hasActiveSerialCode", true);
        data.SetValue("is_active_close_button", sample.HasClose);
        return data;
    }

    [Fill]
    private sealed class Sample
    {
        public string Dialog { get; set; } = "";

        public DialogType Type { get; set; }

        public bool HasClose { get; set; }

        [Fill(Names = "term")]
        public string Title { get; set; } = "";

        [Fill(Names = "term")]
        public string Text { get; set; } = "";

        /// <summary>
        /// Adds the type unless it is YesNo, then "Close" if there is such a button, which tells
        /// samples of the same dialog apart.
        /// </summary>
        public string Name => Dialog + (Type == DialogType.YesNo ? "" : Type) + (HasClose ? "Close" : "");
    }
}
