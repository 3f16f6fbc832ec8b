/*
 * Plays the collection screen and its dialogs in a running game that CollectionGame sets up with a
 * given number of cards. The scrolling, filter and rating tests work out with LINQ what should be
 * listed from collection.Cards and compare it, order included, with collection.Listed. Steps
 * within a test build on each other: filter choices, sort and direction carry over from one
 * opening of the dialog to the next, so moving a step changes what the later ones expect.
 */
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Engine;
using Game.CardFilter;
using Game.Cards;
using Game.CardSearch;
using Requests.Http;
using Xunit;

namespace Client.Tests;

public sealed class CollectionTests
{
    [Fact]
    public void TheHelpOfTheFirstVisitCountsAsSeenOnceItIsClosed()
    {
        using var collection = new CollectionGame(3, isFirstVisit: true);
        var help = collection.Await<SimpleTutorialScreen>();
        // The setting is checked before each tap, so it has to stay off through the last page and
        // turn on only with the tap that closes the help.
        foreach (var _ in help.TutorialButtons)
        {
            Assert.False(GameDatabase.PlayerSettings.FinishSearchTutorial);
            collection.Tap(help);
        }

        Assert.True(GameDatabase.PlayerSettings.FinishSearchTutorial);
        Assert.False(help.Exists());
    }

    [Fact]
    public void AfterWildScrollingEveryCellShowsItsOwnCard()
    {
        using var collection = new CollectionGame(1500);
        var (game, page) = (collection.Game, collection.Screen.CardTab);
        var view = page.GetComponentBelow<ScrollView>()!;
        // The fixed seed gives the same journey in every run, so a failure can be repeated.
        var dice = new Random(1);
        for (var round = 0; round < 12; round++)
        {
            // Position 0 is the bottom of the list and 1 the top. The first round takes the very
            // end, where the cells have to stop at the last card.
            var home = round == 0 ? 0 : dice.NextSingle();
            view.VerticalPosition = home;
            game.Run(0.2);
            // Two far places are passed without time for their art to arrive, and the view returns
            // home. Requests from those places are then still under way for cells that already
            // show other cards.
            foreach (var place in new[] { dice.NextSingle(), dice.NextSingle(), home })
            {
                view.VerticalPosition = place;
                game.Run(0);
            }

            // Art that was just seen comes at once, and overtakes what its cell has asked for before.
            page.CardScroller.OnRefresh(AdvScrollUtility.GetScrollData(page.Cards.OrderBy(_ => dice.Next()).ToList()));
            // The shuffled data was only there to give the cells other cards for a moment. This
            // puts the page's own order back before anything is compared.
            page.OnRefresh();
            game.Run(0.2);
            // Cells are reused in any order, so they are sorted as they are read: rows from the
            // top, then from left to right.
            var cells = collection.Cells.OrderByDescending(cell => cell.Transform.Position.Y).ThenBy(cell => cell.Transform.Position.X).ToList();
            var first = collection.Listed.IndexOf(cells[0].Card!.MasterId);
            // For home 0.5 the first cell must show a card near index 750, at most one past it and
            // at most one screen of cells before it. For home 0 this and the range taken below
            // leave only the last full screen.
            Assert.InRange((1 - home) * 1500 - first, -1, cells.Count);
            // Per cell this compares the art, the counter of owned copies and the grey material
            // that only cards not owned may have. A hidden cell yields null for its art and so
            // fails.
            Assert.Equal(
                collection.Listed.GetRange(first, cells.Count).Select(id => collection.Cards.Single(card => card.Id == id))
                    .Select(card => ((string?)$"{card.Id}", $"<sprite=0>{card.Owned}", card.Owned == 0)),
                cells.Select(cell => (cell.IsHide ? null : cell.CardImage.CardSprite?.Name, cell.GetComponent<SearchCardUpdater>()!.CounterText!.Text,
                    cell.CardImage.CardMaterial == CardImageManager.Instance!.GetCardGrayscaleMaterial())));
        }

        var tapped = collection.Cells.MinBy(cell => (cell.Transform.Position - view.Transform.Position).Length())!;
        game.Click(tapped.SceneObject);
        Assert.Equal(tapped.Card!.MasterId, collection.Await<CardDetailDialog>().MasterCardData.MasterId);
    }

    [Fact]
    public void GroupsNarrowTheWholeCatalogueTogetherAndKeepTheirChoices()
    {
        using var collection = new CollectionGame(420);
        // OrderByDescending is stable, so cards of equal rarity must be listed in the order of
        // collection.Cards.
        var byRarity = collection.Cards.OrderByDescending(card => card.Rarity).ToList();
        Assert.Equal(byRarity.Select(card => card.Id), collection.Listed);

        var dialog = collection.OpenFilter("Rarity_SR", "Rarity_R", "Element_Dark");
        // The half-width kana, the hiragana and the leading space have to be evened out by the
        // search for the names to match.
        dialog.GetComponentBelow<InputField>()!.Text = " ﾄﾞら";
        collection.Tap(dialog.ApplyButton);
        // Toggles of one group widen the choice (SR or R), while the groups and the text narrow
        // each other.
        var chosen = byRarity.FindAll(card => card is { Rarity: CardRarity.SR or CardRarity.R, Element: Element.Dark, Name: not "きつね" });
        // Guards the test data: were nothing chosen, the comparison below would pass without
        // showing anything.
        Assert.Equal(30, chosen.Count);
        Assert.Equal(chosen.Select(card => card.Id), collection.Listed);

        // The direction holds for later results too.
        collection.Tap(collection.Screen.CardTab.OrderButton);
        // Reverses the list in place, ties included, and the next expectation relies on that order
        // too.
        chosen.Reverse();
        Assert.Equal(chosen.Select(card => card.Id), collection.Listed);
        collection.Tap(collection.OpenFilter("Card_NotOwn", "SkillEffect_GainSP").ApplyButton);
        // The rarities, the element and the text were not entered again, so the two new toggles
        // apply on top of them.
        Assert.Equal(chosen.Where(card => card is { Owned: 0, Skill: 2 }).Select(card => card.Id), collection.Listed);

        // Whether a card is owned is one question, and its finish another. What matches several toggles is listed once, and a range that was not touched
        // lets even the strongest pass.
        collection.Tap(collection.OpenFilter().ResetButton);
        // The dialog from the first opening is still used here, so the test needs OpenFilter to
        // bring the same object back. The sort is chosen without Apply and must show in the result
        // of the next one.
        collection.SortBy(dialog, SortCategory.MasterID);
        collection.Tap(dialog.CloseButton);
        collection.Tap(collection.OpenFilter("Card_Own", "Card_Normal", "SkillEffect_Damage", "SkillEffect_HealHP").ApplyButton);
        var left = collection.Cards.FindAll(card => card is { Owned: > 0, Skill: 1 });
        Assert.Equal(left.Select(card => card.Id), collection.Listed);

        var range = collection.OpenFilter().GetComponentsBelow<UIFilterHP>(true).Single().RangedDropDownFilter;
        // The order matters. Max goes to a low value first, then Min is set above it with index
        // 39, which is 390, and must pull Max up to 390. Lowering Min to index 26, or 260, leaves
        // Max where it is.
        range.Max.SetValueByIndex(13, false);
        range.Min.SetValueByIndex(39, false);
        Assert.Equal((390, 390), (range.Min.Number, range.Max.Number));
        range.Min.SetValueByIndex(26, false);
        collection.Tap(dialog.ApplyButton);
        Assert.Equal(left.Where(card => card.Hp is >= 260 and <= 390).Select(card => card.Id), collection.Listed);
    }

    [Fact]
    public void RatingsAreFetchedForEachSortAndNothingElseHappensMeanwhile()
    {
        using var collection = new CollectionGame(30);
        var game = collection.Game;
        foreach (var (number, stars) in new[] { (4, 2), (9, 5), (22, 3) })
            new ApiCall(GameUrlBuilder.Review.ReviewSetStar((int)CardBasicType.Card, number, stars)).Send();
        game.Run(0.3);
        Dictionary<string, ReviewStartAverageData.InnerData> rates = [];
        // The test asks for the averages itself, as the source of the expected order, before the
        // delay is set up, since that holds for one request only.
        new ApiCall(GameUrlBuilder.Review.StarAverage()).Send<ReviewStartAverageData>(answer => rates = answer.Cards!);
        game.Await(() => rates.ContainsKey("9"), "There are no ratings");

        Assert.True(game.Server.Faults.TryAdd("review/star_average delay=3000 once", out _));
        var dialog = collection.OpenFilter();
        collection.SortBy(dialog, SortCategory.RateAverage);
        // Drops the requests so far, so that the count below covers only what the taps cause.
        game.Server.Requests.Take();
        collection.Tap(dialog.ApplyButton);
        // The first answer is still 3 seconds away, so neither this second Apply nor the Close may
        // do anything. Running for 4 seconds lets the answer arrive before the next Apply.
        collection.Tap(dialog.ApplyButton);
        collection.Tap(dialog.CloseButton);
        game.Run(4);
        collection.Tap(collection.OpenFilter().ApplyButton);
        // One request belongs to the first Apply and one to the last, so the averages are not kept
        // between sorts.
        Assert.Equal(["review/star_average", "review/star_average"], game.Server.Requests.Take().Select(request => request.Path));
        // Unrated cards count as 0 and keep their order behind the rated ones: 9 with 5 stars, 22
        // with 3, 4 with 2, then the rest.
        Assert.Equal(collection.Cards.OrderByDescending(card => rates.GetValueOrDefault($"{card.Number}")?.Average ?? 0).Select(card => card.Id), collection.Listed);
    }

    [Fact]
    public void ThePagesOfAParameterDialogGoRoundAndAPickIsTheCardThatShows()
    {
        using var collection = new CollectionGame(3);
        var cards = CardManager.Instance!.GetCardMasterData();
        var answers = new List<DialogResultData>();
        ScreenManager.Main!.DisplayDialog(nameof(CardParameterDialog), ScreenData.Of(("cards", cards)), ScreenOption.OnScreen, result => answers.Add(result.GetDialogResult()!));
        var dialog = collection.Await<CardParameterDialog>();
        var shown = new List<string>();
        // From index 0 the pages go to 2, back to 0 and on to 1, which crosses the end in both
        // directions. The skill count must stay 1, so no rows of the page before may be left over.
        foreach (var button in new[] { dialog.PrevButton, dialog.NextButton, dialog.NextButton })
        {
            collection.Tap(button);
            shown.Add($"{dialog.CardDisplayController.CardImage!.CardSprite!.Name} {dialog.GetComponentsBelow<CardDetailSkill>().Count}");
        }

        Assert.Equal(["30 1", "10 1", "20 1"], shown);

        // While the page still shows the card before, nothing can be picked.
        collection.Game.Click(dialog.NextButton.SceneObject);
        collection.Tap(dialog.SelectButton!);
        Assert.Empty(answers);
        collection.Tap(dialog.SelectButton!);
        Assert.Equal((DialogResult.Yes, 2, cards[2]), (answers.Single().Result, answers[0].Data!.GetValue<int>("index"), answers[0].Data!.GetValue<ICard>("card")));
    }
}
