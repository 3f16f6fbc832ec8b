/*
 * Shows the buttons that fit the list's mode and turns a tap on one of them into a single event
 * that carries the button's type. The owner of the row therefore needs one handler for all of
 * them.
 */
using Brannock.UI;
using Engine;

namespace Game.Guilds;

/// <summary>The buttons of a guild's row.</summary>
public sealed class GuildScrollItemButtonHelper : Component
{
    [Fill]
    private ButtonBase applyButton;

    [Fill]
    private ButtonBase acceptButton;

    [Fill]
    private ButtonBase refuseButton;

    [Fill]
    private ButtonBase cancelButton;

    [Fill]
    private Transform buttonTransform;

    public event Action<ButtonType>? OnButtonClicked;

    public enum ButtonType
    {
        Apply = 0,
        Accept = 1,
        Refuse = 2,
        Cancel = 3,
    }

    public void Initialize(GuildScrollItemUpdater.Mode mode) => UpdateDisplayButtons(mode);

    public void UpdateDisplayButtons(GuildScrollItemUpdater.Mode mode)
    {
        // Scouted is the one mode with two buttons, accept and refuse. None hides the parent
        // object as well as the buttons.
        Offer(applyButton, ButtonType.Apply, mode == GuildScrollItemUpdater.Mode.Join);
        Offer(acceptButton, ButtonType.Accept, mode == GuildScrollItemUpdater.Mode.Scouted);
        Offer(refuseButton, ButtonType.Refuse, mode == GuildScrollItemUpdater.Mode.Scouted);
        Offer(cancelButton, ButtonType.Cancel, mode == GuildScrollItemUpdater.Mode.Applied);
        buttonTransform.SceneObject.SetActive(mode != GuildScrollItemUpdater.Mode.None);
    }

    /// <summary>
    /// Adds a handler and keeps the earlier ones; adding the same one twice would report each tap
    /// twice.
    /// </summary>
    public void SetClickCallback(Action<ButtonType> callback) => OnButtonClicked += callback;

    private void Offer(ButtonBase button, ButtonType type, bool isShown)
    {
        button.SetActive(isShown);
        // The event is read when the tap comes, so handlers added after this call are reached too.
        button.SetClickCallback(() => OnButtonClicked?.Invoke(type), true);
    }
}
