/*
 * Answers calls about single printings and about the caller's marks on them. Show and Mark both go
 * through Find, which turns the kind and id of the path into a printing, together with the
 * caller's copies and marks of that kind, so neither has to tell cards from shields. Mark edits
 * the set inside the loaded document, and the commit saves it.
 */
using Server.Cards;

namespace Server.Api;

/// <summary>What the player has of single cards and shields, and the marks that they set on them.</summary>
internal static class CardApi
{
    public static void AddTo(ApiRoutes api)
    {
        api.Add("master_data/{kind}/{id}/show", Show);
        api.Add("bookmark/index", Index);
        api.Add("bookmark/{kind}/{id}/create", call => Mark(call, true));
        api.Add("bookmark/{kind}/{id}/delete", call => Mark(call, false));
    }

    private static object Show(Call call)
    {
        var (printing, copies, marks) = Find(call);
        return new { possession_num = copies.GetValueOrDefault(printing.Id), bookmarked = marks.Contains(printing.Id), review = ReviewApi.Summarize(call, printing) };
    }

    private static object Index(Call call)
    {
        var bookmarks = call.Load<Bookmarks>();
        return new { card_bookmarks = bookmarks.Cards, shield_bookmarks = bookmarks.Shields };
    }

    private static object Mark(Call call, bool isMarked)
    {
        var (printing, _, marks) = Find(call);
        // The marks are a set, so marking twice or unmarking what has no mark changes nothing and
        // gets the same empty answer.
        if (isMarked)
            marks.Add(printing.Id);
        else
            marks.Remove(printing.Id);
        return Answer.Empty;
    }

    /// <summary>The printing that the path names, with the caller's copies and marks of its kind.</summary>
    private static (IPrinting Printing, IReadOnlyDictionary<int, int> Copies, ISet<int> Marks) Find(Call call)
    {
        var (id, collection, bookmarks) = (call.Number("id"), call.Load<Collection>(), call.Load<Bookmarks>());
        // The lookup is part of each case's guard, so an unknown id falls through to the same
        // refusal as an unknown kind.
        return call.Text("kind") switch
        {
            "card" when call.Tables.Cards.TryGetValue(id, out var card) => (card, collection.Cards, bookmarks.Cards),
            "shield" when call.Tables.Shields.TryGetValue(id, out var shield) => (shield, collection.Shields, bookmarks.Shields),
            _ => throw new Refusal("そのカードはありません。", "There is no such card."),
        };
    }
}
