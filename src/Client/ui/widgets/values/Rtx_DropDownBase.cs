using Engine;

namespace Brannock.UI;

/// <summary>The game's drop-down list where the text of the choice matters, not its index.</summary>
public class Rtx_DropDownBase : UIBase, IUIController
{
    [Fill]
    protected DropDown? dropDown;

    public event Action<string>? OnValueChangeEvent;

    public Transform RectTransform => Transform;

    public DropDown Dropdown => dropDown ??= GetComponentBelow<DropDown>(true)!;

    public IReadOnlyList<string> Options => Dropdown.Options;

    public string CaptionText => Dropdown.Caption.Text;

    public int CurrentIndex => Dropdown.Value;

    public void SetOptions(IEnumerable<string> options) => Dropdown.Options = [.. options];

    public void SetValueFirst() => SetValueByIndex(0, false);

    public void SetValueLast() => SetValueByIndex(Options.Count - 1, false);

    /// <summary>Chooses an option; with <paramref name="forceEvent"/> the choice is told even if it is the old one.</summary>
    public void SetValueByIndex(int index, bool forceEvent)
    {
        if (index != CurrentIndex)
            Dropdown.Value = index;
        else if (forceEvent)
            TellCaption();
    }

    public void ToggleInteractable(bool intaractable) => Dropdown.Interactable = intaractable;

    public void Enable() => Dropdown.Enabled = Dropdown.Interactable = true;

    public void Disable() => Dropdown.Enabled = false;

    protected override void onSetup()
    {
        if (!dropDown.Exists())
            dropDown = GetComponent<DropDown>();
    }

    protected override void onSetupOnce() => Dropdown.Changed.Add(_ => TellCaption());

    private void TellCaption() => OnValueChangeEvent?.Invoke(CaptionText);
}
