using System.Collections;
using System.Numerics;
using Brannock.Effect;
using Brannock.Gesture;
using Brannock.ObjectPool;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Cards;

/// <summary>The player's hand on the table: it turns the cards that the pointer touches or sweeps over, and opens the details of those that lie in order.</summary>
public sealed class GachaCardManager : SpecificObjectBase
{
    private const string SlotTag = "GachaCard";

    /// <summary>A sweep is followed in steps of so many pixels, so that a quick one leaves out no card.</summary>
    private const float SweepStep = 16;

    [Fill]
    private Camera camera;

    [Fill]
    private ButtonBase OkButton;

    /// <summary>Tells how cards are turned, until the first one is.</summary>
    [Fill]
    private SceneObject Hint;

    /// <summary>What fills the scene while an SR, or an LR, is held up.</summary>
    [Fill]
    private List<SceneObject> FlashRareList = [];

    [Fill]
    private GachaDialog GachaDialog;

    private GachaMain? gacha;
    private GestureUnit? gestureUnit;
    private GachaDragEffect? DragEffect;
    private Vector2 lastTouch;
    private int gachaOpenCount;
    private bool isShowingRare;

    /// <summary>Whether the pack lies in order and waits for the player to go on.</summary>
    private bool IsSeiretsu => OkButton.ActiveSelf;

    /// <summary>From now on touches count.</summary>
    public void SetGacha(GachaMain gacha)
    {
        this.gacha = gacha;
        gestureUnit = GestureUnitFacotry.LongTapFacotry(OnTouch, SceneObject, null, null, true, 0);
        GestureManager.Instance?.AddUnit(gestureUnit);
        GestureManager.Instance?.SetCamera(camera);

        // The scene has a sparkle of its own.
        UIManager.Instance?.TapEffect?.Enabled = false;
    }

    public void BeginPack()
    {
        gachaOpenCount = 0;
        Hint.SetActive(true);
    }

    protected override void OnStarted()
    {
        OkButton.SetClickCallback(OnOkButtonClicked);
        if (GameUtility.HasSafeAreaInsets())
            SafeAreaLayout.SetBottomPosY(OkButton.Transform, 0);
    }

    /// <summary>Enter goes on once the pack is turned.</summary>
    protected override void OnUpdated()
    {
        if (Stage.Current.Service<ScreenKeys>().WasPressedFor(null, Key.Enter))
            OkButton.Press();
    }

    protected override void OnDestroyed()
    {
        UIManager.Instance?.TapEffect?.Enabled = true;
        ObjectPoolManager.Instance?.Clear();
        if (gestureUnit is not null)
            GestureManager.Instance?.RemoveUnit(gestureUnit);
    }

    private static void Play<T>(string effect, CreateObjectCallback<T> place)
        where T : EffectUnitBase
        => EffectManager.Instance?.PlayEffect(null, null, place, EffectManager.GetEffectName(EffectCategory.Gacha, effect));

    private void OnTouch(LongPressGesture gesture, IReadOnlyList<GestureTouch> touches)
    {
        if (gesture.State is not (GestureState.Began or GestureState.Executing))
        {
            DragEffect?.SetIsEnd();
            DragEffect = null;
            return;
        }

        var touch = GestureManager.FirstTouch(touches).Position;
        var isNew = gesture.State == GestureState.Began;
        var from = isNew ? touch : lastTouch;
        lastTouch = touch;
        ShowTouch(camera.ScreenToWorld(new Vector3(touch, camera.WorldToScreen(Transform.Position).Z)), isNew);
        if (GestureManager.GetRaycastHitUI(touch) is not null)
            return;

        // A pointer that is still held from sweeping opens no details.
        if (!IsSeiretsu)
            Sweep(from, touch);
        else if (isNew && SlotAt(touch) is { } slot)
            ShowDetail(slot);
    }

    private void ShowTouch(Vector3 position, bool isNew)
    {
        if (isNew)
            Play<GachaTapEffect>("GachaTap", effect => effect?.Move(position));
        else if (DragEffect is null)
            Play<GachaDragEffect>("GachaDrag", effect => DragEffect = effect);
        DragEffect?.Move(position);
    }

    private void Sweep(Vector2 from, Vector2 to)
    {
        var steps = 1 + (int)(Vector2.Distance(from, to) / SweepStep);
        for (var step = 1; step <= steps; step++)
        {
            if (SlotAt(Vector2.Lerp(from, to, (float)step / steps)) is { } slot)
                StartTask(Flip(slot));
        }
    }

    private GachaCardAnimation? SlotAt(Vector2 point) =>
        Stage.Current.Service<Renderer>().HitAll(point, camera) is [{ Object: { Tag: SlotTag } hit }, ..] ? hit.GetComponent<GachaCardAnimation>() : null;

    private IEnumerator Flip(GachaCardAnimation slot)
    {
        slot.SetActiveCollider(false);
        Hint.SetActive(false);
        yield return slot.IsRare ? ShowRare(slot) : slot.Turn();
        if (++gachaOpenCount >= gacha!.Pack.Cards.Count)
            yield return GachaEnd();
    }

    /// <summary>Puts the turned pack in order, and lets the player look at its cards or go on.</summary>
    private IEnumerator GachaEnd()
    {
        yield return gacha!.Pack.CardSeiretu();
        SetActiveCollider(true);
        OkButton.Show(true);
    }

    /// <summary>Rare cards are held up one at a time.</summary>
    private IEnumerator ShowRare(GachaCardAnimation slot)
    {
        slot.Announce();
        while (isShowingRare)
            yield return null;
        var flash = FlashRareList[slot.Card.Rarity - CardRarity.SR];
        isShowingRare = true;
        flash.SetActive(true);
        yield return slot.Turn();
        flash.SetActive(false);
        isShowingRare = false;
    }

    private void ShowDetail(GachaCardAnimation slot)
    {
        SetActiveCollider(false);
        GachaDialog.CardDetailDialog(slot.Card, () => SetActiveCollider(true));
    }

    private void SetActiveCollider(bool active) => gacha!.Pack.Cards.ForEach(slot => slot.SetActiveCollider(active));

    private void OnOkButtonClicked()
    {
        SetActiveCollider(false);
        OkButton.Show(false);
        if (!gacha!.IsNext())
            gacha.OnSkipButtonClicked();
    }
}
