/*
 * Gives a player the records of someone who has already cleared the story's first episodes, in
 * their clears and their profile's counts.
 */
using Server.Battle;
using Server.Community;
using Server.State;

namespace Server.Story;

/// <summary>A veteran is in the middle of the second chapter.</summary>
internal static class PreparedStory
{
    private const int ClearedEpisodes = 7;

    public static void Fill(World world, Player player)
    {
        // Board order: 1101 to 1105, then 1201 and 1202, make seven.
        var cleared = Chapter.All.SelectMany(chapter => chapter.Episodes).Take(ClearedEpisodes);
        world.Documents.Load<Clears>(player.Id).Scenarios.UnionWith(cleared.Select(episode => episode.Id));
        var profile = world.Documents.Load<Profile>(player.Id);
        profile.Count(Feat.Episodes, ClearedEpisodes);
        profile.Count(Feat.Wins, ClearedEpisodes);
    }
}
