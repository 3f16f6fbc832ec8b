/*
 * Searches for players by name or by id and shows what comes back. Connect wires both boxes alike;
 * they differ only in the search type that their button passes to submitPlayerName. The answer,
 * without the player's own entry, goes to ShowFound, which opens the result dialog or, for an
 * empty list, a notice.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Brannock.Utility;
using Engine;
using Requests.Http;

namespace Game.Social.Follow;

/// <summary>Finds players by their name or their id.</summary>
public sealed class FollowSearch : UIBase
{
    [Fill]
    private SearchInputData playerName;

    [Fill]
    private SearchInputData playerId;

    public void submitPlayerName(string searchType, string? searchValue)
    {
        // Nothing is sent for a null or empty value; text made only of blanks is held back
        // earlier, by the button state that Connect keeps.
        if (string.IsNullOrEmpty(searchValue))
            return;
        // The player's own entry is dropped before the count is taken, so a search that finds
        // nobody else ends in the notice. A missing user list counts as empty.
        new ApiCall(GameUrlBuilder.Follow.Search(searchType), new FollowSearchData(searchValue, 0, FollowScreen.MostFollows)) { Owner = this, IsMasked = true }
            .Send<FollowReciveData>(found => ShowFound(Array.FindAll(found.Users ?? [], user => !GameDatabase.Player.IsSelf(user.OpenId))));
    }

    protected override void onStart()
    {
        Connect(playerName, GameUrlBuilder.Follow.SEARCH_TYPE_NAME);
        Connect(playerId, GameUrlBuilder.Follow.SEARCH_TYPE_ID);
    }

    private void Connect(SearchInputData box, string searchType)
    {
        box.SubmitButton.SetClickCallback(() => submitPlayerName(searchType, box.Input.Text));
        // The handler below runs only when the text changes, so the button has to start disabled
        // while the box is still untouched.
        box.SubmitButton.ToggleInteractable(false);
        box.Input.Changed.Add(text => box.SubmitButton.ToggleInteractable(!string.IsNullOrWhiteSpace(text)));
    }

    private static void ShowFound(FollowUserData[] users)
    {
        if (users.Length > 0)
            ScreenManager.Main?.DisplayDialog("FollowSearchDialog", ScreenData.Of(("users", users)), ScreenOption.OnScreen);
        else
            ConfirmDialog.ShowYesDialog(Localization.Get("SNS/SNS_26"), Localization.Get("SNS/no_hit_info"), Localization.Get("Common/common_133"), null);
    }

    /// <summary>A field and the button that searches for what stands in it.</summary>
    [Fill]
    public sealed class SearchInputData
    {
        public InputField Input { get; set; }

        public ButtonBase SubmitButton { get; set; }
    }
}
