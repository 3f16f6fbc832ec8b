/*
 * Requests the history while loading, clones a row under the anchor for each like and only then
 * finishes loading. If the request fails, the screen closes instead.
 */
using Brannock.AdvScroll;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Requests.Http;

/// <summary>Lists who has liked the player's reviews.</summary>
public sealed class ProfileNiceDialog : CommonDialog
{
    [Fill]
    private NicePlayer rowTemplate;

    [Fill]
    private SceneObject contentsAnchor;

    [Fill]
    private EmptyMessageObject emptyMessageObject;

    public override void StartLoading(ScreenData screenData) =>
        new ApiCall(GameUrlBuilder.Profile.ReviewLikeHistory()) { Owner = this, OnFailure = CloseScreen }.Send<ReviewLikeHistoryReceiveData>(history =>
        {
            // An answer without a list counts as an empty one, which brings up the empty message.
            var likes = history.Histories ?? [];
            foreach (var like in likes)
                GameUtility.MakeClone(rowTemplate, contentsAnchor.Transform)!.Setup(like);
            emptyMessageObject.Refresh(likes.Length == 0);
            FinishLoading();
        });
}
