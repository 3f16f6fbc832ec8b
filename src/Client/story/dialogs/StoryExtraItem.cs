/*
 * Requests the chapter's banner and clones one button per episode under buttonParent, in the order
 * of the data.
 */
using Engine;
using Game.Story;

/// <summary>A chapter of the extra story: its banner and its episodes.</summary>
public sealed class StoryExtraItem : Component
{
    [Fill] private Picture title;
    [Fill] private StoryEpisodeButton enabledButton, clearedButton, lockedButton;
    [Fill] private Transform buttonParent;

    public void SetChapter(StoryIndexData.Chapter chapter)
    {
        GameUtility.LoadStorySprite(chapter.ChapterId, title.Expect());
        foreach (var episode in chapter.AllEpisodes())
        {
            // The template depends on the status alone; anything but Cleared or Enabled, even a
            // number outside the enum, takes the locked one.
            var template = episode.Status switch { StoryStatus.Cleared => clearedButton, StoryStatus.Enabled => enabledButton, _ => lockedButton };
            GameUtility.MakeClone(template, buttonParent)!.SetEpisodeData(episode);
        }
    }
}
