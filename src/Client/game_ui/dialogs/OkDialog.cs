/// <summary>Says something to the player.</summary>
public sealed class OkDialog : KeyedDialog
{
    public void OnClickYes() => Answer("Yes");

    public void OnClickClose() => Answer("Close");
}
