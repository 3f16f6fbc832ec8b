/*
 * Sets up a battle on invented cards for tests of single rules. A test first makes units, spells
 * and shields, whose ids it puts into the decks, and then starts with Fight, Place or Begin. After
 * that, Take and Act make choices through the same Playthrough that real battles use, and State,
 * Steps and Actions show the outcome. Nothing can be read before the battle has begun.
 */
using Server.Battle.Rules;
using Server.Battle.Scripts;
using Server.Cards;
using Xunit;

namespace Server.Tests;

/// <summary>A small battle with cards made up for it, so that rebalancing the real ones breaks no test of the rules.</summary>
internal sealed class Position
{
    /// <summary>
    /// These ids are those of the basic skills defined below, so Act(Rest) and the like find their
    /// skill on any unit that has the basics.
    /// </summary>
    public const int Attack = 1;
    public const int Rest = 2;
    public const int Move = 3;
    public const int ShieldBreak = 4;
    public const int LeaderBreak = 5;

    /// <summary>The id of the first skill that a made-up card is given.</summary>
    public const int Special = 100;

    private static readonly Phrase nameless = new("", "");

    private static readonly BasicSkills basics = new(
        Skill("t1/f(1,1)/e1/at", id: Attack), Skill("t1/f(0,0)/e1101/10", id: Rest), Skill("t1/f(0,0)/e30", id: Move),
        Skill("t4/f(1)/e60", id: ShieldBreak), Skill("t4/f(1)/e60", id: LeaderBreak));

    private readonly Dictionary<int, Card> cards = [];
    private readonly Dictionary<int, Shield> shields = [];
    /// <summary>
    /// Set by Begin; until then State and whatever relies on it fail.
    /// </summary>
    private Playthrough play = null!;

    public BattleState State => play.State;

    public Side Own => State[0];

    public Side Other => State[1];

    public IEnumerable<Step> Steps => play.Moments.Select(moment => moment.Step);

    /// <summary>
    /// Works while a unit is to act: without an actor it throws, and the cast expects every legal
    /// choice to be an Act.
    /// </summary>
    public IEnumerable<int> Actions => Legal.Choices(State, State.Actor!.Value.Side).Select(choice => ((Choice.Act)choice).Skill);

    public static Skill Skill(string script, SkillType type = SkillType.Action, int cost = 0, int id = Special) => new(id, nameless, type, cost, SkillScript.Parse(script, type));

    /// <summary>A Light unit of level 2 with 100 HP, 30 AT, no DF, 1 AGI and range 1, revived for 1 SP.</summary>
    public int Unit(Skill? skill = null, Func<Card, Card>? change = null)
    {
        // Ids count up from 1 in the order of creation. BaseId is the same number, so no two of
        // these cards pass for versions of one another.
        var id = cards.Count + 1;
        var card = new Card
        {
            Id = id,
            BaseId = id,
            Name = nameless,
            Element = Element.Light,
            Level = 2,
            Skills = skill is null ? [] : [skill],
            Basics = basics,
            Values = new Values(100, 30, 0, 1, 1),
            RevivalSp = 1,
        };
        // The change is applied last and can override any default, but the card stays filed under
        // the id that is returned.
        cards[id] = change?.Invoke(card) ?? card;
        return id;
    }

    /// <summary>
    /// A spell is a card without basic skills whose one skill is of type Open.
    /// </summary>
    public int Spell(string script) => Unit(Skill(script, SkillType.Open), card => card with { Basics = null });

    /// <summary>
    /// Shields are numbered apart from cards, so card 1 and shield 1 can both exist.
    /// </summary>
    public int Shield(int life, string? script = null)
    {
        var id = shields.Count + 1;
        shields[id] = new Shield(id, nameless, life, script is null ? null : Skill(script, SkillType.Break));
        return id;
    }

    /// <summary>
    /// Side 0 has precedence and the placing is skipped, so a test of skills can go straight to the
    /// action.
    /// </summary>
    public void Fight(SideSetup own, SideSetup other) => Begin(new Setup { First = own, Second = other, Precedence = 0, SkipsPlacing = true });

    public void Place(SideSetup own, SideSetup other) => Begin(new Setup { First = own, Second = other, Precedence = 0 });

    public void Begin(Setup setup) => play = new Playthrough(setup, new Catalogue(cards, shields, new Dictionary<int, Dialogue>(), [], ""));

    public bool Allows(int side, Choice choice) => Legal.Allows(State, side, choice);

    public void Take(int side, Choice choice) => Assert.True(play.TryTake(side, choice), $"{choice} is not allowed");

    /// <summary>
    /// Both sides must place before the turn goes on; the second places nothing unless told
    /// otherwise.
    /// </summary>
    public void Take(Choice.Place own, Choice.Place? other = null)
    {
        Take(0, own);
        Take(1, other ?? new Choice.Place());
    }

    public void Act(int skill) => Take(State.Actor!.Value.Side, new Choice.Act(skill));

    /// <summary>All units rest until the next placing; gives them in the order in which they were asked.</summary>
    public List<(int Side, int Tile)> RestAll()
    {
        var order = new List<(int, int)>();
        // Ends when no unit is left to act or the battle is decided, whichever comes first.
        for (; State is { Actor: { } actor, Outcome: null }; Act(Rest))
            order.Add(actor);
        return order;
    }
}
