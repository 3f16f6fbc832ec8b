/*
 * Lets the player change name, comment, plate and title through dialogs. Name, comment and plate
 * go from a button handler through Ask to a post method, and profileData and the display change
 * only in the callback of that call. Name and plate are then copied to the stored player by
 * StorePlayer, which does not hold the comment. The title takes another way: its dialog returns
 * the chosen title, and only the label is set here.
 */
using Brannock.ScreenManagement;
using Engine;
using Requests.Http;

namespace Brannock.UI;

/// <content>The player changes name, comment, plate and title.</content>
public sealed partial class Profile
{
    [Fill]
    private ButtonBase UserNameEditButton;

    [Fill]
    private ButtonBase UserPlateEditButton;

    [Fill]
    private ButtonBase TitleEditButton;

    [Fill]
    private SceneObject newTitleMark;

    [Fill]
    private ButtonBase CommentEditButton;

    private void onUserNameEditClicked()
    {
        var names = ScreenData.Of(("username", profileData.Name));
        Ask<UserNameEditResultData>("UserNameEditDialog", names, typed =>
        {
            // The same data object goes on to the second dialog, which thus gets the old name as
            // "username" and the typed one as "new_username". The name is posted only after a yes
            // to both dialogs.
            names.SetValue("new_username", typed.Name);
            Ask<DialogResultData>("UserNameEditConfirmDialog", names, _ => postProfileUpdateName(typed.Name));
        });
    }

    private void onCommentEditClicked() =>
        Ask<ProfileCommentEditResultData>("ProfileCommentEditDialog", ScreenData.Of(("comment", profileData.ProfileComment)), typed =>
        {
            // An unchanged comment costs no request, while an emptied one is sent like any other
            // change.
            if (typed.Comment != profileData.ProfileComment)
                postProfileUpdateComment(typed.Comment);
        });

    private void onUserPlateEditClicked() => Ask<PlateSelectResultData>("PlateSelectDialog", ScreenData.Of(("plates", profileData.Plates)), choice =>
    {
        // A yes without a chosen plate changes nothing.
        if (choice.PlateData is { } plate)
            postProfileUpdatePlate(plate.PlateId);
    });

    private void onTitleEditClicked()
    {
        // The mark goes out as soon as the dialog is opened, whether or not a title is chosen.
        newTitleMark.SetActive(false);
        ScreenManager.DisplayDialog("ProfileTitleDialog", null, ScreenOption.OnScreen, result =>
        {
            // A result of another type, or one whose title is null or empty, keeps the title on
            // display.
            if (result is ProfileTitleResultData { Title.Length: > 0 } chosen)
                UserTitleText.Text = chosen.Title;
        });
    }

    /// <summary>Opens a dialog, and goes on only when it answers yes.</summary>
    private void Ask<TAnswer>(string dialog, ScreenData? data, Action<TAnswer> onYes)
        where TAnswer : DialogResultData
        => ScreenManager.DisplayDialog(dialog, data, ScreenOption.OnScreen, result =>
        {
            // Closing without a result, answering no or returning another type of result all fail
            // this pattern, so onYes is not called.
            if (result is TAnswer { Result: DialogResult.Yes } answer)
                onYes(answer);
        });

    // These calls have no owner: the header shows name and plate also when the profile was closed before the answer.
    private void postProfileUpdateName(string name) =>
        new ApiCall(GameUrlBuilder.Profile.UpdateName(), new ProfileUpdateNameSendData { Name = name }).Send<ProfileUpdateNameReceiveData>(answer =>
        {
            UserNameText.Text = profileData.Name = name;
            // The balance is overwritten with the amounts in the answer, not reduced here; without
            // them it stays as it is.
            if (answer.Crystal is { } left)
                GameDatabase.Player.SetCrystal(left.FreeAmount, left.TollAmount);
            StorePlayer();
        });

    private void postProfileUpdatePlate(int plateId) =>
        new ApiCall(GameUrlBuilder.Profile.UpadtePlate(), new ProfileUpdatePlateSendData { PlateId = plateId }).Send(() =>
        {
            // The new id has to be in profileData first, because the portrait is loaded through it
            // and StorePlayer copies the id from it.
            profileData.PlateId = plateId;
            ShowPortrait(null);
            StorePlayer();
        });

    private void postProfileUpdateComment(string comment) =>
        new ApiCall(GameUrlBuilder.Profile.UpdateComment(), new ProfileUpdateCommentSendData { Comment = comment }).Send(() =>
        {
            profileData.ProfileComment = comment;
            ShowComment();
        });
}
