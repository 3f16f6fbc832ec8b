/*
 * Fetches the index of main or extra stories and keeps its parts for the caller, who must wait for
 * the completed callback before reading them.
 */
using Engine;
using Requests.Http;

namespace Game.Story;

/// <summary>Asks for one kind of story and holds the answer.</summary>
/// <param name="owner">Once it is destroyed, nobody is called back.</param>
public sealed class StoryData(Component? owner = null)
{
    public StoryIndexData.Type[]? Types { get; private set; }

    public StoryIndexData.StorySeries[]? Series { get; private set; }

    public StoryIndexData.Chapter[]? Chapters { get; private set; }

    public static StoryIndexData.Type? FindExtra(StoryIndexData.Type[]? types) => types?.FirstOrDefault(type => type.storyType == StoryType.Extra);

    public void API_PostMainIndex(Action completed, Action failed) => Post(StoryType.Main, completed, failed);

    public void API_PostExIndex(Action completed, Action failed) => Post(StoryType.Extra, completed, failed);

    /// <summary>What follows a battle in its episode; null for a battle of none.</summary>
    public StoryIndexData.Adv[]? AdvAfterBattle(int battleScenarioId)
    {
        foreach (var episode in Chapters?.SelectMany(chapter => chapter.AllEpisodes()) ?? [])
        {
            var entries = episode.Adv ?? [];
            // With scenario, battle 7, scenario, battle 8 and an id of 7, index is 1 and the last
            // two entries come back. A battle at the very end gives an empty array, not null.
            if (Array.FindIndex(entries, entry => entry.Type == StoryAdvType.Battle && entry.BattleScenarioId == battleScenarioId) is >= 0 and var index)
                return entries[(index + 1)..];
        }

        return null;
    }

    /// <summary>
    /// The properties are filled before completed runs, because callers read them there. Chapters
    /// loses its null entries and is empty if the answer has none, while Types and Series can stay
    /// null.
    /// </summary>
    private void Post(StoryType storyIndex, Action completed, Action failed) =>
        new ApiCall(GameUrlBuilder.Story.Index((int)storyIndex), new EmptyPayload()) { Owner = owner, OnFailure = failed }.Send<StoryIndexData>(index =>
        {
            (Types, Series, Chapters) = (index.Types, index.Series, [.. index.Chapters?.OfType<StoryIndexData.Chapter>() ?? []]);
            completed();
        });
}
