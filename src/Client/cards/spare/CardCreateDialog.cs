using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

/// <summary>Holds the parts of a dialog for crafting and does nothing with them; the game opens <see cref="PointExchangeDialog"/>.</summary>
public sealed class CardCreateDialog : ScreenBase
{
    [Fill]
    public ButtonBase CloseButton, AddButton, RemoveButton, CreateButton;

    [Fill]
    public Label CreateCardText, PaymentPieceText, PossessionPieceText;
}
