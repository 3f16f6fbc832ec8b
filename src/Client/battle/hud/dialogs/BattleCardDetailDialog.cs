using Brannock.ScreenManagement;
using Game.Cards;

namespace Game.Battle;

/// <summary>A card as the battle has changed it, or with "is_master" as it is printed. Only with "is_pager" can the player page on.</summary>
public sealed class BattleCardDetailDialog : CardParameterDialog
{
    private bool isMaster;

    public override void StartLoading(ScreenData screenData)
    {
        isMaster = screenData.GetValue<bool>("is_master");
        base.StartLoading(screenData);
        SelectButton?.Hide(true);
        if (screenData.GetValue<bool>("is_pager"))
            return;
        PrevButton.Hide(true);
        NextButton.Hide(true);
    }

    protected override void DisplayCard(ICard card, Action? onCardLoaded)
    {
        // Whoever's card it is, it is shown in colour, like one that the player owns.
        var face = CardDisplayController;
        face.Display(card, owned: 1, onCardLoaded);
        var values = isMaster ? CardValueTexts.Printed(card.Master) : CardValueTexts.Current(card);
        face.SetCardLvText(Lighten(values.Level));
        face.SetCardHpText(Lighten(values.Hp));
        face.SetCardAtkText(Lighten(values.Atk));
        face.SetCardDefText(Lighten(values.Def));
        face.SetCardAgiText(Lighten(values.Agi));
        face.SetCardRangeText(Lighten(values.Range));
        SkillDisplayController.Refresh(card);
    }

    /// <summary>The blue and red of a changed value are made for light paper.</summary>
    private static string Lighten(string value) => value.Replace("#0048ff", "#8fd0ff", StringComparison.Ordinal).Replace("#e72f2f", "#ff9d94", StringComparison.Ordinal);
}
