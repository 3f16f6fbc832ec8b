/*
 * Decides which buttons a player's row shows and which can be pressed, and reports taps as one
 * event with the button's type. The mode picks the buttons, and the roles of viewer and member
 * enable or disable them; only for the two sub-master buttons does the member's role also pick
 * which one is shown. Setup wires the taps, and later updates repeat just the display part.
 */
using Brannock.UI;
using Engine;
using static Game.Guilds.GuildMemberScrollItemUpdater;

namespace Game.Guilds;

/// <summary>The buttons of a player's row. A template may lack those that its list never offers.</summary>
public sealed class GuildMemberScrollItemButtonHelper : Component
{
    [Fill]
    private ButtonBase? changeMasterButton;

    [Fill]
    private ButtonBase? changeSubButton;

    [Fill]
    private ButtonBase? removeSubButton;

    [Fill]
    private ButtonBase? removeButton;

    [Fill]
    private ButtonBase? scoutButton;

    [Fill]
    private ButtonBase? cancelButton;

    [Fill]
    private ButtonBase? acceptButton;

    [Fill]
    private ButtonBase? refuseButton;

    [Fill]
    private Transform buttonTransform;

    public event Action<ButtonType>? OnButtonClicked;

    /// <summary>
    /// The values double as positions in the array of OnSetupButtons, so a new or moved entry must
    /// be changed in both places.
    /// </summary>
    public enum ButtonType
    {
        ChangeMaster = 0,
        ChangeSub = 1,
        RemoveSub = 2,
        Remove = 3,
        Scout = 4,
        Cancel = 5,
        Accept = 6,
        Refuse = 7,
    }

    public void OnSetupButtons(Mode mode, GuildMember? user, GuildMember member)
    {
        // The index becomes the type: scoutButton stands at 4 and reports Scout. A button that the
        // template lacks stays in the array as null, so that those after it keep their positions.
        ButtonBase?[] byType = [changeMasterButton, changeSubButton, removeSubButton, removeButton, scoutButton, cancelButton, acceptButton, refuseButton];
        foreach (var (type, button) in byType.Index())
            button?.SetClickCallback(() => OnButtonClicked?.Invoke((ButtonType)type), true);
        UpdateDisplayButtons(mode, user, member);
    }

    public void OnUpdateButtons(Mode mode, GuildMember? user, GuildMember member) => UpdateDisplayButtons(mode, user, member);

    /// <param name="user">Who looks at the list.</param>
    /// <param name="member">Whose row this is.</param>
    public void UpdateDisplayButtons(Mode mode, GuildMember? user, GuildMember member)
    {
        var isManaging = mode == Mode.Management;
        // Only the master may appoint, and not on their own row. Without a user, as when the
        // player is not in the list, this is false.
        var mayAppoint = user is { IsMaster: true } && !member.IsMaster;
        Offer(changeMasterButton, isManaging, mayAppoint);
        Offer(changeSubButton, isManaging && !member.IsSubMaster, mayAppoint);
        Offer(removeSubButton, isManaging && member.IsSubMaster, mayAppoint);
        // The master may remove anyone but themselves, a sub-master only members who are not
        // administrators. A sub-master therefore sees the button on another administrator's row,
        // but cannot press it.
        Offer(removeButton, isManaging, mayAppoint || (user is { IsSubMaster: true } && !member.IsAdmin));
        Offer(scoutButton, mode == Mode.Scout);
        Offer(cancelButton, mode == Mode.Scouting);
        Offer(acceptButton, mode == Mode.Request);
        Offer(refuseButton, mode == Mode.Request);
        buttonTransform.SceneObject.SetActive(mode != Mode.None);
    }

    /// <summary>
    /// Handlers add up, so this belongs in a setup that runs once per row.
    /// </summary>
    public void SetClickCallback(Action<ButtonType> callback) => OnButtonClicked += callback;

    private static void Offer(ButtonBase? button, bool isShown, bool isAllowed = true)
    {
        button?.SetActive(isShown);
        button?.ToggleInteractable(isAllowed);
    }
}
