using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>Holds the parts of a dialog for recycling and does nothing with them; the game opens <see cref="RecycleDialog"/>.</summary>
public sealed class CardDestroyDialog : ScreenBase
{
    [Fill]
    public ButtonBase CloseButton, AddButton, RemoveButton, DestroyButton;

    [Fill]
    public Label DestroyCardText, GetPieceText, PossessionPieceText;
}
