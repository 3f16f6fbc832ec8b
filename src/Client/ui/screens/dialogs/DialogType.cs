/// <summary>Which buttons a common dialog has.</summary>
public enum DialogType
{
    YesNo = 0,
    Yes = 1,
    No = 2,
    Confirm = 3,
    Message = 4,
}
