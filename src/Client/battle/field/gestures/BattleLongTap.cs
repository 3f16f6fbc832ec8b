/*
 * Wires a long press to the detail dialogs of the HUD. The gesture's check turns away empty tiles
 * and hidden shields, and ShowDetails then tests the held object as a tile, unit, shield, action
 * and card in that order, stopping at the first match.
 */
using Engine;
using Game.Cards;
using Game.UI;

namespace Game.Battle;

/// <summary>Shows the details of the unit, shield, card or action that the player holds.</summary>
public sealed class BattleLongTap : Component
{
    [Fill]
    private GameLongTap LongTapGesture;

    protected override void OnStarted()
    {
        LongTapGesture.AddEventListener(result => ShowDetails(result.Hit.Object));
        // An object that is no tile or shield gives null, which passes both patterns, so cards and
        // actions get through.
        LongTapGesture.CustomChekerCallback = result => SquareTile.Of(result.Hit.Object) is not { Empty: true } && ShieldBoard.Of(result.Hit.Object) is not { Hidden: true };
    }

    private static void ShowDetails(SceneObject held)
    {
        // Leaves before the sound, so a press on an object that is gone stays silent.
        if (!held.Exists())
            return;
        var (battle, hud) = (BattleManager.Instance!, BattleUI.Instance!);
        SoundUtils.PlaySE.Ok();
        // A unit found through its tile also brings the cards of the whole field; one touched by
        // its own tag brings none.
        if (SquareTile.Of(held) is { Unit: { } standing })
            hud.ShowCardDetailDialog(standing.Card, true, CardsOn(battle.BattleArea));
        else if (held.Tag == Unit.TouchTag && held.GetComponentAbove<Unit>() is { } unit)
            hud.ShowCardDetailDialog(unit.Card, false, null);
        else if (ShieldBoard.Of(held) is { Hidden: false } board)
            hud.ShowShieldDetailDialog(board, false);
        else if (held.GetComponentAbove<ActionSkillElement>() is { } action)
            action.ShowInfo();
        else if (held.GetComponentAbove<UICard>() is { Card: { } card })
            hud.ShowCardDetailDialog(card, battle.Players!.PlayerById(card.PlayerBattleId) is { IsHuman: true }, null);
    }

    // Cards, not units: a unit may go back to the pool while the dialog is open.
    private static List<ICard> CardsOn(BattleArea field) =>
        [.. field.PlayerAreaList.SelectMany(area => area.GetSquaresByUnitExist()).Select(square => square.Unit!.Card)];
}
