/// <summary>
/// ConfirmDialog.ShowScrollDialog runs its no callback for None as well as No.
/// </summary>
public enum DialogResult
{
    None = 0,
    Yes = 1,
    No = 2,
}
