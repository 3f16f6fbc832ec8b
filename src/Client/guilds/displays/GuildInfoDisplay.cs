using Brannock.UI;
using Engine;
using Game.Master;

/// <summary>The head of a guild's page: its name and words, its size and its master.</summary>
public sealed class GuildInfoDisplay : UIBase
{
    [Fill]
    private Label guildNameText;

    [Fill]
    private Label guildMasterNameText;

    [Fill]
    private Label guildMasterLevelText;

    [Fill]
    private Label guildDescriptionText;

    [Fill]
    private Label guildNumMembersText;

    [Fill]
    private Label guildIdText;

    [Fill]
    private Picture guildMasterImage;

    [Fill]
    private GuildRankDisplay guildRankDisplay;

    [Fill]
    private Animator copiedNotice;

    public void CopyId()
    {
        Clipboard.Text = guildIdText.Text;
        copiedNotice.SetTrigger("Show");
    }

    public void Setup(Guild? guild, Action? callback) => UpdateDisplay(guild, callback);

    /// <summary>Does not wait for the master's portrait: one that cannot be had must not keep the page from showing.</summary>
    public void UpdateDisplay(Guild? guild, Action? callback = null)
    {
        if (guild is null)
            return;
        guildIdText.Text = guild.GuildId;
        guildNameText.Text = guild.Name;
        guildDescriptionText.Text = guild.Description;
        guildNumMembersText.Text = guild.NumMembersText;
        guildRankDisplay.Show(guild.GuildRank);
        guildMasterNameText.Text = guild.Master.Name ?? "";
        guildMasterLevelText.Text = $"{guild.Master.Level}";
        CharaImageUtils.LoadSpriteByPlateId(guild.Master.PlateId, guildMasterImage.Expect());
        callback?.Invoke();
    }
}
