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
        face.SetCardLvText(values.Level);
        face.SetCardHpText(values.Hp);
        face.SetCardAtkText(values.Atk);
        face.SetCardDefText(values.Def);
        face.SetCardAgiText(values.Agi);
        face.SetCardRangeText(values.Range);
        SkillDisplayController.Refresh(card);
    }
}
