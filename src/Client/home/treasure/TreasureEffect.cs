using System.Collections;
using Brannock.ScreenManagement;
using Engine;
using Game.Items;

namespace Brannock.UI;

/// <summary>A chest that springs open over everything else, and stays open while its rewards pop up.</summary>
public sealed class TreasureEffect : UIBase
{
    /// <summary>The part of the animation after which the chest is open.</summary>
    private const float OpenAt = 0.2f;

    [Fill] private Animator effectAnimator;

    /// <summary>The closed chest, its lid and the open chest.</summary>
    [Fill] private List<Picture> ChestImages = [];
    [Fill] private TreasurePopupItem templateTreasurePopupItem;
    [Fill] private Transform popupAnchor;

    /// <summary>Plays the box of the selected slot; then it removes itself and calls back.</summary>
    public void Setup(ItemData[] rewards, TreasureBoxData data, Action callback)
    {
        Stage.Current.Service<ScreenKeys>().Cover = this;
        StartTask(Play(rewards, data.GetSelectedInProgressData()?.Master, callback));
    }

    private IEnumerator Play(ItemData[] rewards, TreasureBoxMasterData? box, Action callback)
    {
        var isLoaded = false;
        TreasurePictures.Show(box, ChestImages, () => isLoaded = true);
        yield return Wait.Until(() => isLoaded);
        effectAnimator.SceneObject.SetActive(true);
        yield return Wait.Until(() => effectAnimator.Current().Time >= OpenAt);

        var finish = false;
        GameUtility.MakeClone(templateTreasurePopupItem, popupAnchor)!.Setup(rewards, () => finish = true);
        yield return Wait.Until(() => finish);
        SceneObject.Destroy();
        callback();
    }
}
