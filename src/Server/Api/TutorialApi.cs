using Server.Cards;
using Server.State;

namespace Server.Api;

/// <summary>How far the player is in the tutorials.</summary>
internal static class TutorialApi
{
    private const int Done = 0;
    private const int New = 1;
    private const int ChoosesDeck = 3;

    private const int FirstLessons = 1;

    public static void AddTo(ApiRoutes api)
    {
        api.Add("tutorial/initial_check", Check);
        api.Add("tutorial/{id}/start", Start);
    }

    private static object Check(Call call) => new
    {
        state = !call.Load<Lessons>().AreDone ? New : call.Load<DeckList>().HasHadDeck ? Done : ChoosesDeck,
        tutorial_id = FirstLessons,
    };

    /// <summary>The first lessons have no steps: every account begins with cards and decks.</summary>
    private static object Start(Call call)
    {
        if (call.Number("id") != FirstLessons)
            throw new Refusal("そのチュートリアルはありません。", "There are no such lessons.");
        call.Load<Lessons>().AreDone = true;
        return new { instructions = Array.Empty<object>() };
    }
}
