/*
 * Activates the object that belongs to the guild's rank; a rank that is neither Standard nor
 * Professional hides both.
 */
using Engine;

public sealed class GuildRankDisplay : Component
{
    [Fill]
    private SceneObject standardDisplay;

    [Fill]
    private SceneObject professionalDisplay;

    public void Show(GuildRank guildRank)
    {
        standardDisplay.SetActive(guildRank == GuildRank.Standard);
        professionalDisplay.SetActive(guildRank == GuildRank.Professional);
    }
}
