/*
 * Starts a whole game with a generated card catalogue and opens the search screen, so that tests
 * can filter and sort as a player would. Sample derives a card's values from its number, which
 * lets a test work out the expected list from Cards and compare it with Listed. The helpers click
 * real controls and then let the game run on, since screens and dialogs need time to react.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.CardFilter;
using Game.Cards;
using Game.CardScroller;

namespace Client.Tests;

/// <summary>The running game in its collection, with a catalogue that follows from the cards' numbers. The player owns none, one or two of each.</summary>
internal sealed class CollectionGame : IDisposable
{
    private readonly WholeGame game;

    public CollectionGame(int count, bool isFirstVisit = false)
    {
        // Must be filled before the game is made, because the card table and the pictures are
        // generated from it.
        Cards = [.. Enumerable.Range(1, count).Select(number => new Sample(number))];
        game = new WholeGame(catalogue:
        [
            StartedGame.Table("card", string.Join(',', Cards.Select(card => card.Row))),
            StartedGame.Table(
                "skill",
                """
                {"skill_id":1,"skill_name":"火","skill_name_en":"Fire","skill_cost":0,"skill_type":"Action","skill_script":"t1/f(1,1)/e1/10;t1/f(0,9)/e1101/5"},
                {"skill_id":2,"skill_name":"風","skill_name_en":"Wind","skill_cost":0,"skill_type":"Start","skill_script":"t4/f(0)/e51/1"}
                """),
            StartedGame.Table("card_tribe_1", """{"id":1,"name":"獣"},{"id":2,"name":"鳥"}"""),
            StartedGame.Table("card_tribe_2", """{"id":1,"name":"森"}"""),
            StartedGame.Table("card_expansion", """{"id":1,"name_jp":"一"}"""),
            new MadeBundle("tex_cards", "") { Pictures = [.. Cards.Select(card => $"{card.Id}")] },
        ]);
        game.GoHome();
        // The tutorial flag and the owned cards are set before the screen changes, so the search
        // screen finds them when it opens.
        GameDatabase.PlayerSettings.FinishSearchTutorial = !isFirstVisit;
        // Cards owned zero times are handed over as well, with a Num of 0.
        GameDatabase.UserCard.SetCardData([.. Cards.Select(card => new UserCardData { MasterId = card.Id, Num = card.Owned })]);
        ScreenManager.Main!.ChangeScreen("SearchScreen", ScreenOption.None);
        Screen = Await<CardSearchScreen>();
        game.Run(1);
    }

    public WholeGame Game => game;

    public List<Sample> Cards { get; }

    public CardSearchScreen Screen { get; }

    /// <summary>The ids in the list, from the top.</summary>
    public List<int> Listed => Screen.CardTab.Cards.ConvertAll(card => card.MasterId);

    public List<UIScrollCard> Cells => Screen.CardTab.GetComponentsBelow<UIScrollCard>();

    /// <summary>
    /// Lets the game run until the screen exists and is usable, and fails with the screen's name if
    /// that does not happen.
    /// </summary>
    public T Await<T>()
        where T : ScreenBase
    {
        game.Await(() => Stage.Current.FindComponent<T>() is { IsUsable: true }, $"There is no {typeof(T).Name}");
        return Stage.Current.FindComponent<T>()!;
    }

    /// <summary>Opens the filter and switches on the toggles of these names, wherever they are.</summary>
    public CardFilterDialog OpenFilter(params string[] toggles)
    {
        game.Click(Screen.CardTab.FilterButton.SceneObject);
        var dialog = Await<CardFilterDialog>();
        // Single throws when a name is missing or occurs twice, so a misspelt toggle cannot pass
        // unnoticed.
        foreach (var name in toggles)
            dialog.GetComponentsBelow<Toggle>(true).Single(toggle => toggle.Name == name).IsOn = true;
        return dialog;
    }

    /// <summary>
    /// Goes through the sort popup and confirms with OK. The filter dialog itself stays open for
    /// the test.
    /// </summary>
    public void SortBy(CardFilterDialog dialog, SortCategory category)
    {
        Tap(dialog.UISortCategory.PopUpButton!);
        Tap(dialog.GetComponentsBelow<ToggleSort>().Single(toggle => toggle.SortCategory == category));
        Tap(dialog.UISortCategory.OKButton!);
    }

    public void Tap(Component control)
    {
        game.Click(control.SceneObject);
        // Gives the control time to react before the next tap.
        game.Run(0.3);
    }

    public void Dispose() => game.Dispose();

    /// <summary>One card of the catalogue.</summary>
    public sealed record Sample(int Number)
    {
        public int Id => Number * 10;

        /// <summary>
        /// The same word in hiragana, in katakana and mixed, for searches across spellings.
        /// Remainders 5 and 6 get another word.
        /// </summary>
        public string Name => (Number % 7) switch { 0 or 1 => "どらごん", 2 or 3 => "ドラゴン", 4 => "ドらごん", _ => "きつね" };

        /// <summary>
        /// Runs through five rarities starting at N, so card 5 is N again.
        /// </summary>
        public CardRarity Rarity => CardRarity.N + Number % 5;

        public Element Element => (Element)(Number % 4);

        /// <summary>Some have more than the filter offers.</summary>
        public int Hp => Number * 13 % 1100;

        public int Owned => Number % 3;

        /// <summary>1 deals damage and heals, 2 brings SP.</summary>
        public int Skill => Number / 3 % 2 + 1;

        /// <summary>
        /// Skills change in runs of three: cards 1 and 2 have skill 1, cards 3 to 5 skill 2, cards
        /// 6 to 8 skill 1 again.
        /// </summary>
        public string Row => $$"""
            {"card_id":{{Id}},"base_id":{{Number}},"number":{{Number}},"card_name":"{{Name}}","card_name_en":"","card_type":"Unit","rarity":"{{Rarity}}","element_1":"{{Element}}",
             "level":1,"hp":{{Hp}},"at":0,"df":0,"agi":0,"rng":0,"revival_sp":1,"rankup_parameters":"","tribe_1":1,"tribe_2":1,"expansion_id":1,"skill_id_1":{{Skill}},
             "attack_skill_id":1,"rest_skill_id":1,"move_skill_id":1,"shield_break_skill_id":1,"leader_break_skill_id":1}
            """;
    }
}
