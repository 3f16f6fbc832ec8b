/*
 * Pairs a deck with a way of choosing moves, so that battles between contenders show what a single
 * habit is worth. Choose asks the computer player first and then hands its choice to the habit,
 * which returns it unchanged or puts another in its place. The static methods fit the Habit
 * delegate and can be passed as Otherwise.
 */
using Server.Battle.Computer;
using Server.Battle.Rules;
using Server.Battle.Scripts;

/// <summary>A deck and a way of playing it. Most ways are the greedy computer's with one habit, to see what that habit is worth.</summary>
internal sealed record Contender(SideSetup Deck, int Level = ComputerPlayer.Greedy, Contender.Habit? Otherwise = null)
{
    /// <summary>Gives the choice that is made in place of the computer's.</summary>
    public delegate Choice Habit(BattleState state, int side, Choice choice, ulong seed);

    public Choice Choose(BattleState state, int side, ulong seed)
    {
        // Made even when a habit will replace it, since habits look at its kind to tell placing
        // from acting.
        var choice = ComputerPlayer.Choose(state, side, Level, seed);
        return Otherwise?.Invoke(state, side, choice, seed) ?? choice;
    }

    public static Choice PlacesAtRandom(BattleState state, int side, Choice choice, ulong seed) =>
        choice is Choice.Place ? ComputerPlayer.Choose(state, side, ComputerPlayer.Random, seed) : choice;

    public static Choice ActsAtRandom(BattleState state, int side, Choice choice, ulong seed) =>
        choice is Choice.Place ? choice : ComputerPlayer.Choose(state, side, ComputerPlayer.Random, seed);

    /// <summary>
    /// Spells still pass the test, as does a placement without a card.
    /// </summary>
    public static Choice NeverSummons(BattleState state, int side, Choice choice, ulong seed) => SetsOnly(state, side, choice, card => card.IsSpell);

    public static Choice PlaysNoSpells(BattleState state, int side, Choice choice, ulong seed) => SetsOnly(state, side, choice, card => !card.IsSpell);

    public static Choice NeverRevives(BattleState state, int side, Choice choice, ulong seed) => choice is Choice.Place placing ? placing with { Revivals = [] } : choice;

    /// <summary>
    /// Changes only the tile, and only if the computer chose one: a placement without a tile stays
    /// as it is.
    /// </summary>
    public static Choice FillsFrontFirst(BattleState state, int side, Choice choice, ulong seed) =>
        choice is Choice.Place { Tile: not null } placing ? placing with { Tile = state[side].Free.First } : choice;

    public static Choice AlwaysStrikes(BattleState state, int side, Choice choice, ulong seed) => Prefers(state, side, choice, Effect.Strike);

    public static Choice AlwaysRests(BattleState state, int side, Choice choice, ulong seed) => Prefers(state, side, choice, Effect.Heal);

    /// <summary>
    /// Passes over the computer's own placement and takes the first in Rank's order that has no
    /// card or a fitting one. First throws if the ranking holds neither.
    /// </summary>
    private static Choice SetsOnly(BattleState state, int side, Choice choice, Func<Card, bool> fits) => choice is Choice.Place
        ? GreedyPlay.Rank(state, side).Select(entry => (Choice.Place)entry.Choice).First(placing => placing.Card is not { } card || fits(state[side].Cards[card]))
        : choice;

    /// <summary>
    /// Only a skill's first clause is compared, so one with the effect in a later clause isn't
    /// found. Without an actor or a matching legal action the computer's choice stands.
    /// </summary>
    private static Choice Prefers(BattleState state, int side, Choice choice, Effect effect) =>
        state.Actor is { } actor && Legal.Actions(state, side, actor.Tile).Find(use => use.Skill.Clauses[0].Effect == effect) is { } action
            ? new Choice.Act(action.Skill.Id)
            : choice;
}
