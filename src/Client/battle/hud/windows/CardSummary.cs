using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Cards;
using Game.Skills;

namespace Game.Battle;

/// <summary>The cards in a window are small: this names the one that the mouse points at, or else the chosen one.</summary>
public sealed class CardSummary : Component
{
    private readonly PointerHover hover = new();

    [Fill] private SceneObject body;
    [Fill] private Label nameText, valuesText, skillsText;

    private UICard? pointedAt;
    private ICard? shown;

    private static ICard? Chosen => BattleManager.Instance?.BattleArea.MyArea is { SlideWindows: { IsShow: true, CurrentType: CardWindowButtonType.Deck }, PlacingArea: var slot } ? slot.Chosen : null;

    protected override void OnUpdated()
    {
        if (hover.TakeMove())
            pointedAt = hover.Find<UICard>();
        var card = IsSeen(pointedAt) ? pointedAt.Card : Chosen;
        if (card == shown)
            return;
        shown = card;
        body.SetActive(card is not null);
        if (card is not null)
            Show(card);
    }

    /// <summary>A window that slides away takes its cards along, though the mouse may rest.</summary>
    private static bool IsSeen([NotNullWhen(true)] UICard? card) =>
        card.Exists() && card.SceneObject.IsActive && card.GetComponentAbove<SlideWindowController>() is { IsShow: true };

    private void Show(ICard card)
    {
        // A long text reaches over the edge of the window above it, which has come to the front as it opened.
        SceneObject.MoveToFront();
        var skills = card.GetSkillByCategory(SkillCategory.Special);
        var isSpell = card.Type == CardType.Spell;
        nameText.Text = card.Name;
        valuesText.Text = isSpell
            ? skills.FirstOrDefault()?.Description ?? ""
            : Localization.Format("Battle/card_values", card.Master.Hp, card.Master.Atk, card.Master.Def, card.Master.Agi, card.Master.Range);
        skillsText.SceneObject.SetActive(!isSpell);
        skillsText.Text = string.Join(" / ", skills.Select(skill => skill.Name));
    }
}
