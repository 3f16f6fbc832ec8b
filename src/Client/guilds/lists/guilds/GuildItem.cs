/*
 * Fills a guild's row and remembers the guild, so that tap handlers can ask the row which guild it
 * shows at that moment. Setup and update do the same work, because a row can be bound to another
 * guild later.
 */
using Brannock.UI;
using Engine;

namespace Game.Guilds;

/// <summary>A guild's row.</summary>
public sealed class GuildItem : Component
{
    [Fill]
    private Picture masterImage;

    [Fill]
    private Label nameText;

    [Fill]
    private Label numMembersText;

    [Fill]
    private Label masterNameText;

    /// <summary>
    /// Optional, like the approval display below: a row without it simply skips that step of the
    /// update.
    /// </summary>
    [Fill]
    private GuildRankDisplay? guildRankDisplay;

    [Fill]
    private GuildApprovalDisplay? guildApprovalDisplay;

    [Fill]
    private ButtonBase clickButton;

    /// <summary>
    /// Null until the first update, so handlers may read it only after the row was filled.
    /// </summary>
    public Guild Guild { get; private set; } = null!;

    public void OnSetupItem(Guild guild, Action? callback) => OnUpdateItem(guild, callback);

    public void OnUpdateItem(Guild guild, Action? callback)
    {
        Guild = guild;
        nameText.Text = guild.Name;
        numMembersText.Text = Localization.Format("Common/common_221", guild.NumMembers);
        masterNameText.Text = guild.Master.Name ?? "";
        GameUtility.LoadRankingIconSprite(guild.Master.PlateId, masterImage.Expect());
        guildRankDisplay?.Show(guild.GuildRank);
        guildApprovalDisplay?.Show(guild.Approval);
        callback?.Invoke();
    }

    public void SetClickCallback(ButtonBase.OnClickCallback callback) => clickButton.SetClickCallback(callback);
}
