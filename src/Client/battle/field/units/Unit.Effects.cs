using System.Collections;
using System.Numerics;
using Brannock.Effect;
using Brannock.Utility;
using Engine;
using Game.Const;
using Game.Skills;
using Requests;

namespace Game.Battle;

// What plays on a unit.
public partial class Unit
{
    /// <summary>Texts are drawn by the camera that lies over the field, so that nothing on it hides them.</summary>
    private const string TextLayer = "UI";

    /// <summary>From one text to the next above it.</summary>
    private const float TextHeight = 0.42f;

    /// <summary>So much lower begin the texts in the opponent's last row, which the HUD would cover.</summary>
    private const float LastRowDrop = 0.28f;

    private const int TilesInRow = 3;

    /// <summary>The second and later hits of one skill play so many times faster.</summary>
    private const float RepeatSpeed = 3;

    /// <summary>The share of the way to its target that a lunge covers.</summary>
    private const float LungeReach = 0.75f;

    /// <summary>The effects of blows strike so long after their start.</summary>
    private const float BlowSeconds = 0.3f;

    /// <summary>How far it draws back, and for what share of that time before a lunge and before a shot.</summary>
    private const float StepLength = 0.2f, WindUpShare = 0.55f, RecoilShare = 0.1f;

    private const float GlideSeconds = 0.3f;

    /// <summary>Towards the camera, so that it passes in front of other units.</summary>
    private static readonly Vector3 lift = -Vector3.UnitZ;

    private Tween? bodyTween;

    /// <summary>All that is seen of it. It may leave the tile for a moment, while the unit's place stays.</summary>
    [Fill] private Transform? Body;

    [Fill] private Transform? EffectPositionLow;
    [Fill] private Transform? EffectPositionMiddle;
    [Fill] private Transform? TextEffectParent;

    /// <summary>Moves the whole unit: it has the states "Rise" and "Flinch".</summary>
    [Fill]
    private Animator? RiseAnimator;

    public EffectTransform GetEffectTransform(UnitEffectPosition position)
    {
        var point = position switch
        {
            UnitEffectPosition.Low => EffectPositionLow,
            UnitEffectPosition.Middle => EffectPositionMiddle,
            _ => null,
        };
        return point is null ? new EffectTransform() : new EffectTransform { Position = point.Position, Rotation = point.Rotation };
    }

    public void PlayArrivalEffect() => PlayInPlace(EffectNameConst.Battle.Arrival, null);

    public void PlayRankUpEffect() => PlayInPlace(EffectNameConst.Battle.RankUp, null);

    public float PlayBlow(Vector3 target)
    {
        var seconds = BlowSeconds / EffectManager.PlaySpeed;
        var way = EffectPositionLow?.ToLocal(target) ?? Vector3.Zero;
        if (Body is null || way.AsVector2() == Vector2.Zero)
            return seconds;

        var isShot = Range > 1;
        var step = Vector3.Normalize(way with { Z = 0 }) * StepLength;
        bodyTween?.Kill();
        bodyTween = new Sequence()
            .Then(Body.MoveLocalTo(-step, seconds * (isShot ? RecoilShare : WindUpShare)).Eased(Ease.QuadOut))
            .Then(Body.MoveLocalTo(isShot ? step : way * LungeReach + lift, seconds * (1 - WindUpShare)).Eased(Ease.QuadIn))
            .Then(Body.MoveLocalTo(Vector3.Zero, GlideSeconds).Eased(Ease.CubicInOut));
        if (isShot)
            EffectManager.Instance!.PlayEffect<UnitShot>(PlaceOnField(), null, shot => shot?.Launch(way, Element, seconds), EffectNameConst.Battle.Shot);
        return seconds;
    }

    public void PlayMoveFrom(Vector3 start)
    {
        bodyTween?.Kill();
        Body?.Position = start;
        bodyTween = Body?.MoveLocalTo(Vector3.Zero, GlideSeconds).Eased(Ease.CubicOut);
    }

    public void PlayRemoveEffect(Action? callback) => PlayInPlace(EffectNameConst.Battle.Remove, callback);

    public void PlayRiseEffect(Action? callback) => StartTask(Rise(callback));

    public void PlayTextEffect(string effectName, string text, Action? callback, SKillCondition condition)
    {
        var name = condition == SKillCondition.Bad ? EffectNameConst.Battle.TextRed : EffectNameConst.Battle.TextBlue;
        var place = new EffectTransform { Parent = TextEffectParent, LocalPosition = FindPlaceForText(), layerName = TextLayer };
        EffectManager.Instance!.PlayEffect<UnitTextEffectAnime>(place, callback, effect => effect?.Setpup(text), name);
    }

    public void PlaySkillEffect(
        SkillAffectTarget affectTarget, SkillAffectType affectType, int effectId, string affectValue, Action? callback, SkillEffectGenre affectGanre, SKillCondition condition)
    {
        var finish = Once(callback);
        if (affectGanre != SkillEffectGenre.Unit)
        {
            ShowChange(null);
            finish();
            return;
        }

        var isRepeat = BattleManager.SharedData?.SkillMultiplePlay.IsMulitpleEffect(effectId) == true;
        PlaySkillEffect(effectId, isRepeat ? RepeatSpeed : 1, () => ShowChange(finish), finish);

        void ShowChange(Action? shown)
        {
            if (affectTarget == SkillAffectTarget.HP && condition == SKillCondition.Bad)
                RiseAnimator?.Play("Flinch");
            PlayTextEffect(EffectNameConst.Battle.Text, Localization.Fill(EffectTextName.Get(affectTarget, condition), affectValue), shown, condition);
        }
    }

    public void PlaySkillEffect(int effectId, Action? callback, SkillEffectGenre affectGanre, SKillCondition condition)
    {
        var finish = Once(callback);
        if (affectGanre == SkillEffectGenre.Unit)
            PlaySkillEffect(effectId, 1, finish, finish);
        else
            finish();
    }

    /// <summary>The lowest place that no text has which is still rising.</summary>
    private Vector3 FindPlaceForText()
    {
        var taken = (TextEffectParent?.SceneObject.GetComponentsBelow<UnitTextEffectAnime>() ?? []).Select(text => text.Transform.LocalPosition.Y).ToArray();
        var isInLastRow = BattleManager.Instance?.BattleArea.OpponentArea.SquareList.TakeLast(TilesInRow).Any(tile => tile.Unit == (IUnit)this) == true;
        var place = isInLastRow ? -LastRowDrop : 0;
        while (Array.Exists(taken, height => MathF.Abs(height - place) < TextHeight / 2))
            place += TextHeight;
        return new Vector3(0, place, 0);
    }

    private static Action Once(Action? callback) => () => Interlocked.Exchange(ref callback, null)?.Invoke();

    private void PlaySkillEffect(int effectId, float speed, Action atParameterText, Action atEnd) =>
        EffectManager.Instance!.PlayEffect<SkillEffect>(new EffectTransform { Parent = EffectPositionLow }, atEnd, effect =>
        {
            effect?.SetMultiplySpeed(speed);
            effect?.AtParameterText(atParameterText);
        }, SkillEffect.NameOf(effectId));

    private void PlayRevivalEffect() => PlayInPlace(EffectNameConst.Battle.Revival, null);

    private void PlayFallEffect() => PlayInPlace(EffectNameConst.Battle.Fall, null);

    private void PlayInPlace(string effectName, Action? callback) => EffectManager.Instance!.PlayEffect<EffectUnitBase>(PlaceOnField(), callback, null, effectName);

    /// <summary>Where the unit stands now, for an effect that goes on when it leaves.</summary>
    private EffectTransform PlaceOnField()
    {
        var place = GetEffectTransform(UnitEffectPosition.Low);
        place.Parent = EffectManager.Root;
        return place;
    }

    private IEnumerator Rise(Action? callback)
    {
        if (RiseAnimator is { } animator)
        {
            EffectManager.SetMultiplyPlayByAnimator(animator);
            animator.Play("Rise");
            var rising = new WaitForAnimation(animator);
            yield return Wait.While(() => SceneObject.IsActive && rising.KeepWaiting);
        }

        Tint(Color.White);
        callback?.Invoke();
    }
}
