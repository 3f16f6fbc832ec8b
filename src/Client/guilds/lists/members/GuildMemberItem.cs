/*
 * Fills a player's row from a GuildMember and remembers that member for the tap handlers and for
 * the button helper. It is used both for members of a guild and for players who are not in it, so
 * the role display is optional.
 */
using Brannock.UI;
using Engine;

namespace Game.Guilds;

/// <summary>A player's row in the lists of a guild.</summary>
public sealed class GuildMemberItem : Component
{
    [Fill]
    private Picture mainImage;

    [Fill]
    private Label nameText;

    [Fill]
    private Label levelText;

    [Fill]
    private Label rpText;

    [Fill]
    private Label bpText;

    [Fill]
    private RankEmblem rankEmblem;

    [Fill]
    private GuildRoleDisplay? guildRoleDisplay;

    [Fill]
    private ButtonBase clickButton;

    /// <summary>
    /// Null until the first update. The row's updater reads it right after OnUpdateItem to judge
    /// the buttons, so it has to be set there.
    /// </summary>
    public GuildMember User { get; private set; } = null!;

    public void OnSetupItem(GuildMember user, Action? callback) => OnUpdateItem(user, callback);

    public void OnUpdateItem(GuildMember user, Action? callback)
    {
        User = user;
        rankEmblem.Setup(user.Grade, user.GradeLevel);
        nameText.Text = user.Name ?? "";
        levelText.Text = $"{user.Level}";
        // RP may be missing and then shows as 0.
        rpText.Text = $"{user.RP ?? 0}";
        bpText.Text = $"{user.BP}";
        GameUtility.LoadRankingIconSprite(user.PlateId, mainImage.Expect());
        guildRoleDisplay?.Display(user.GuildRole);
        callback?.Invoke();
    }

    public void SetClickCallback(ButtonBase.OnClickCallback callback) => clickButton.SetClickCallback(callback);
}
