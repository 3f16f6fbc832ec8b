/// <summary>What a common dialog shows; it gets it under the name "CommonDialogData". Texts that are not set stay as the template has them.</summary>
public class CommonDialogData
{
    public CommonDialogData()
    {
    }

    public CommonDialogData(string? title, string? description, string? yesButtonText, string? noButtonText)
    {
        Title = title;
        Description = description;
        YesButtonText = yesButtonText;
        NoButtonText = noButtonText;
    }

    public DialogType Type { get; set; }

    public string? Title { get; set; }

    public string? Description { get; set; }

    public string? YesButtonText { get; set; }

    public string? NoButtonText { get; set; }

    /// <summary>Whether what a yes does cannot be taken back.</summary>
    public bool IsDangerous { get; set; }
}
