using System.Numerics;
using Brannock.Effect;
using Brannock.Gesture;
using Engine;

namespace Game.UI;

/// <summary>Hears when the player holds something that lies on its object, as to see a card in detail.</summary>
public class GameLongTap : SpecificObjectBase
{
    /// <summary>The effects under the finger carry it.</summary>
    private const string DisplayTag = "DisplayPalmo";

    /// <summary>Further asks whether something can be held.</summary>
    public Func<LongTapResult, bool>? CustomChekerCallback;

    private readonly EventList<LongTapResult> tapEvents = new();

    /// <summary>The tags of what can be held.</summary>
    [Fill]
    private List<string> tagList = [];

    /// <summary>The tags of what may lie over it.</summary>
    [Fill]
    private List<string> ignoreTagList = [];

    /// <summary>Seconds until the effect shows.</summary>
    [Fill]
    private float waitDuration = 0.05f;

    /// <summary>Seconds until the listeners hear of it.</summary>
    [Fill]
    private float tapDuration = 1;

    [Fill]
    private GameLongTapEffect? effect;

    /// <summary>What is held now.</summary>
    private LongTapResult? resultData;

    public void AddEventListener(Action<LongTapResult> callback) => tapEvents.Add(callback);

    public void RemoveEventListener(Action<LongTapResult> callback) => tapEvents.Remove(callback);

    /// <param name="callback">Has no effect: all go.</param>
    public void RemoveAllEventListeners(Action<LongTapResult>? callback = null) => tapEvents.Clear();

    protected override void OnStarted()
    {
        AddGesture(OnAccept, waitDuration);
        AddGesture(OnComplete, tapDuration);
    }

    private void AddGesture(Action<LongPressGesture, IReadOnlyList<GestureTouch>> callback, float duration) =>
        GestureManager.Instance?.AddUnit(GestureUnitFacotry.LongTapFacotry(callback, SceneObject, this, null, true, duration));

    private void OnAccept(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State != GestureState.Began)
            return;
        var touch = GestureManager.FirstTouch(touches);
        resultData = Find(GestureManager.GetRaycastHitUIAll(touch));
        if (resultData is null || !effect.Exists())
            return;
        effect.Show();
        effect.Transform.Position = UIEffectManager.ScreenToWorldPoint(new Vector3(touch.Position, 1));
    }

    private void OnComplete(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (resultData is not { } result)
            return;
        switch (gesture.State)
        {
            case GestureState.Began:
                resultData = null;

                // The same touch may have begun to drag what is held.
                gesture.TakeTouch();
                tapEvents.Raise(result);
                GameLog.Output("Longtap");
                break;
            case GestureState.Failed:
                resultData = null;
                if (effect.Exists())
                    effect.Hide();
                GameLog.Output("Fail");
                break;
        }
    }

    private LongTapResult? Find(List<PointerHit> hits)
    {
        var index = hits.FindIndex(hit => hit.Object.Tag != DisplayTag && !ignoreTagList.Contains(hit.Object.Tag));
        if (index < 0 || !tagList.Contains(hits[index].Object.Tag))
            return null;
        var result = new LongTapResult(hits[index], hits);
        return CustomChekerCallback?.Invoke(result) == false ? null : result;
    }
}
