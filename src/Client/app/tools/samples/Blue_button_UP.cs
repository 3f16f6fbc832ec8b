using Engine;

/// <summary>Says that it was pressed.</summary>
public class Blue_button_UP : Component
{
    public void ButtonPush() => Log.Info("Button Push !!");
}
