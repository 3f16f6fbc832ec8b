using Game.Cards;
using Game.Master;

namespace Game.Battle;

/// <summary>The six values of a card as texts with markup.</summary>
internal sealed record CardValueTexts(string Level, string Hp, string Atk, string Def, string Agi, string Range)
{
    public static CardValueTexts Printed(MasterCardData master) => new($"{master.Level}", $"{master.Hp}", $"{master.Atk}", $"{master.Def}", $"{master.Agi}", $"{master.Range}");

    /// <summary>As they are now, each with what the battle has added to the printed value or taken from it.</summary>
    public static CardValueTexts Current(ICard card) => new(
        GameUtility.GetCardParameterBuffText(card.Level, card.Master.Level),
        $"{card.Hp}/{GameUtility.GetCardParameterBuffText(card.MaxHp, card.Master.Hp)}",
        GameUtility.GetCardParameterBuffText(card.Atk, card.Master.Atk),
        GameUtility.GetCardParameterBuffText(card.Def, card.Master.Def),
        GameUtility.GetCardParameterBuffText(card.Agi, card.Master.Agi),
        GameUtility.GetCardParameterBuffText(card.Range, card.Master.Range));
}
