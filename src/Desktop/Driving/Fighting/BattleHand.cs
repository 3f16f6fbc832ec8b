/*
 * Turns one open battle choice into taps: Choose sees which control set is showing and hands over
 * to the routine for it, which picks tiles, cards or skills and, except for the skill menu, ends
 * by confirming. Picks come from the advice or, without it, from dice seeded anew in Choose, so a
 * routine must be reached through there. The work is done in nested iterators that wait across
 * frames, and a wait that fails breaks off the whole choice.
 */
using System.Collections;
using System.Numerics;
using Brannock.ScreenManagement;
using Engine;
using Game.Battle;
using Game.Cards;
using Server.Battle;

namespace Desktop.Driving;

/// <summary>Makes the choices of a battle as a player does, through the pointer alone. Without advice it takes any of those that the screen offers.</summary>
internal sealed class BattleHand(BattleManager battle)
{
    /// <summary>Its own, and thrown anew at each step: how a battle goes must not depend on what else the game has left to chance by then.</summary>
    private Random dice = new();

    /// <summary>Whether a choice is open.</summary>
    public static bool IsAsked =>
        Hud.actionSelect.IsOpen || Buttons.SummonSet.ActiveSelf || Buttons.RevivalSet.ActiveSelf || Buttons.PlacingSet.ActiveSelf || Buttons.TargetSet.ActiveSelf;

    private static BattleUI Hud => BattleUI.Instance!;

    private static BattleButtonController Buttons => Hud.BattleButton;

    private PlayerArea Own => battle.BattleArea.MyArea;

    private IBattlePlayer Player => battle.Players.Self;

    /// <summary>
    /// Evaluated anew on each enumeration, and lazily: a tile's state is read only when the loop
    /// gets to it.
    /// </summary>
    private IEnumerable<SquareTile> OfferedTiles =>
        battle.BattleArea.PlayerAreaList.SelectMany(area => area.SquareList).Where(tile => tile.SelectState.Value == TileSelectState.Actived);

    /// <summary>Makes the choice that is open; a placing is three of them.</summary>
    public IEnumerator Choose(ChoiceView? advice)
    {
        // Room 10, transaction 4 and player 1 give the seed 10 + 12 + 1 = 23, so the same step met
        // again draws the same choices.
        dice = new Random((int)BattleConnectManager.RoomId + BattleConnectManager.TransactionId * 3 + Player.PlayerBattleId);
        // Aim is what remains when none of the other four is open, so callers ask IsAsked first.
        return Hud.actionSelect.IsOpen ? Act(advice)
            : Buttons.SummonSet.ActiveSelf ? Summon(advice)
            : Buttons.RevivalSet.ActiveSelf ? Revive(advice)
            : Buttons.PlacingSet.ActiveSelf ? SetCard(advice)
            : Aim(advice);
    }

    /// <summary>Waits until the control can be reached and has come to rest.</summary>
    private static IEnumerator Tap(SceneObject target)
    {
        Vector2 place = default;
        string? obstacle = null;
        yield return Steps.Await(IsWithinReach, () => $"{target} cannot be tapped: {obstacle ?? "it keeps moving"}");
        yield return Gestures.Tap(place);

        bool IsWithinReach()
        {
            // The place of the previous check, at first the origin. A control at (400, 300)
            // therefore passes at the second check at the earliest, once it has moved by less than
            // one unit.
            var before = place;
            obstacle = target.IsActive ? Visible.Obstacle(target, out place) : "it is hidden";
            return obstacle is null && Vector2.Distance(before, place) < 1;
        }
    }

    private static IEnumerator Tap(SquareTile tile) => Tap(tile.SceneObject.Children.First(child => child.Tag == SquareTile.TouchTag));

    /// <summary>Presses a button, and says yes where the game asks once more.</summary>
    private static IEnumerator Confirm(BattleButton button)
    {
        SceneObject? yes = null;
        yield return Tap(button.SceneObject);
        // The test also fetches the question's button: if it is still null afterwards, the choice
        // was taken without a question.
        yield return Steps.Await(() => !button.ActiveSelf || (yes = Visible.Find("YesButton")) is not null, () => $"{button.Name} does not take the choice");
        if (yes is null)
            yield break;
        yield return Steps.Await(() => yes.GetComponentAbove<ScreenBase>()!.IsUsable, () => "the question takes no answer");
        yield return Tap(yes);
        yield return Steps.Await(() => !button.ActiveSelf, () => $"{button.Name} does not take the choice");
    }

    /// <summary>
    /// An empty offer gives null for the classes used here, and draws no number.
    /// </summary>
    private T? AnyOf<T>(IEnumerable<T> offers) => offers.ToArray() is { Length: > 0 } all ? all[dice.Next(all.Length)] : default;

    /// <summary>
    /// No iterator itself: the entry is picked, or the exception thrown, as soon as Choose calls
    /// it.
    /// </summary>
    private IEnumerator Act(ChoiceView? advice) => Tap(
        (AnyOf(Hud.actionSelect.Elements.Where(entry => advice is null || entry.SkillData.Skill.Id == advice.SkillId))
            ?? throw new InvalidOperationException($"the menu lacks skill {advice?.SkillId}")).Button.SceneObject);

    private IEnumerator Summon(ChoiceView? advice)
    {
        yield return Tap(advice?.Tile is { } tile ? Own.GetSquare(tile)! : AnyOf(Own.SquareList.Where(square => square.Empty))!);
        yield return Confirm(Buttons.SummonSet);
    }

    private IEnumerator Revive(ChoiceView? advice)
    {
        // Without advice a coin is tossed for each offered tile, so it may also confirm with none
        // tapped.
        foreach (var tile in advice?.RevivedTiles.Select(index => Own.GetSquare(index)!) ?? OfferedTiles.Where(_ => dice.Next(2) == 0))
            yield return Tap(tile);
        yield return Confirm(Buttons.RevivalSet);
    }

    private IEnumerator SetCard(ChoiceView? advice)
    {
        var deck = Player.CurrentDeck;
        // A level 3 card whose element stands at 1 lacks 2 points and so needs 3 + 2 = 5 SP.
        // Advice without a card index leaves the card null, and only levels are raised.
        var card = advice is null ? AnyOf(deck.InDeck.Where(held => !held.IsLock && held.Level + MissingPoints(held) <= Player.SP.Value))
            : advice.CardIndex is { } index ? deck.GetCardByIndex(index) : null;
        foreach (var (element, controls) in Own.Panel.ElementButtonList.Index())
        {
            var points = advice?.Points[element] ?? (card is not null && (int)card.Element == element ? MissingPoints(card) : 0);
            for (var i = 0; i < points; i++)
                yield return Tap(controls.GetComponentsBelow<ElementButton>(false).First(button => button.Name == "Up").SceneObject);
        }

        if (card is not null)
            yield return Tap(Own.SlideWindows.Deck!.Cards.First(shown => shown.Card == card).SceneObject);
        // Also holds when no card was meant: then the slot must be empty.
        Steps.FailFor(Own.PlacingArea.Card == card ? null : $"card {card?.Index} cannot be set with {Player.SP.Value} SP and the levels {string.Join(' ', Player.GetAllElements().Select(level => level.TotalPoints))}");
        yield return Confirm(Buttons.PlacingSet);
    }

    private IEnumerator Aim(ChoiceView? advice)
    {
        if (advice?.Tile is { } index)
            yield return Tap((advice.IsOnOtherSide ? battle.BattleArea.OpponentArea : Own).GetSquare(index)!);
        // Runs after an advised tap too, adding tiles only until the selection is complete. The
        // sort fixes the candidates before the first of these taps.
        foreach (var tile in OfferedTiles.OrderBy(_ => dice.Next()).TakeWhile(_ => !Hud.TileSelectController.IsSelected))
            yield return Tap(tile);
        yield return Confirm(Buttons.TargetSet);
    }

    private int MissingPoints(ICard card) => Math.Max(0, card.Level - Player.GetElement(card.Element)!.TotalPoints);
}
