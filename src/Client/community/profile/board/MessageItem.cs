/*
 * Shows one message and answers touches on it. Setup stores the entry with its callbacks and fills
 * the labels, while onStart wires the three buttons. The delete button asks before it runs the
 * delete callback; the other two both lead to the author's profile. Setup has to come before a
 * touch, because the handlers read what it stored.
 */
using Brannock.Utility;
using Engine;
using Requests.Http;

namespace Brannock.UI;

/// <summary>A message on a profile's board.</summary>
public sealed class MessageItem : UIBase
{
    private Action? deleteAction;
    private Action? SelfDeleteAction;

    [Fill]
    private Picture iconImage;

    [Fill]
    private Label commentText;

    [Fill]
    private Label nameText;

    [Fill]
    private Label levelText;

    [Fill]
    private Label dateText;

    [Fill]
    private SceneObject newMark;

    [Fill]
    private ButtonBase iconButton;

    [Fill]
    private ButtonBase serifButton;

    [Fill]
    public ButtonBase deleteButton { get; private set; }

    public ProfileMessageIndexReceiveData.MessageEntry Entry { get; private set; }

    /// <param name="entry">The message.</param>
    /// <param name="deleteAction">Called when the player has agreed to delete it.</param>
    /// <param name="selfDeleteAction">Called before the author's profile opens.</param>
    public void Setup(ProfileMessageIndexReceiveData.MessageEntry entry, Action deleteAction, Action? selfDeleteAction)
    {
        (Entry, this.deleteAction, SelfDeleteAction) = (entry, deleteAction, selfDeleteAction);
        var time = ServerTime.Local(entry.PostedAt);
        nameText.Text = entry.Name ?? "";
        levelText.Text = $"LV.{entry.Level}";
        commentText.Text = entry.Message ?? "";
        // Only the minutes are padded, so five past nine on 3 March reads 3/3 9:05.
        dateText.Text = $"{time.Month}/{time.Day} {time.Hour}:{time.Minute:00}";
        GameUtility.LoadPlateSprite(entry.PlateId, iconImage.Expect());
        newMark.SetActive(entry.IsNew);
    }

    /// <summary>
    /// Deletes nothing itself: the stored callback runs only through the confirmation's yes, and
    /// the message is quoted above the question.
    /// </summary>
    public void OnCloseButton() => ConfirmDialog.ShowDialog(
        Localization.Get("Profile/Profile_Message_Title"),
        $"{commentText.Text}\n\n{Localization.Get("Profile/Profile_Message_Delete_Confirm")}",
        yesCallback: deleteAction,
        isDangerous: true);

    public void OnProfileButton()
    {
        var holder = GetComponentAbove<Profile>()!;
        // If the author is the player and their own profile is already among the open ones, the
        // holder's No handler runs and no further profile is opened.
        if (GameDatabase.Player.IsSelf(Entry.OpenId) && holder.OpenProfiles.Any(profile => profile.Name == Profile.MyProfileName))
        {
            holder.OnNoClicked();
            return;
        }

        SelfDeleteAction?.Invoke();
        Profile.Open(Entry.OpenId);
    }

    protected override void onStart()
    {
        deleteButton.SetClickCallback(OnCloseButton);
        iconButton.SetClickCallback(OnProfileButton);
        serifButton.SetClickCallback(OnProfileButton);
    }
}
