using System.Numerics;
using Brannock.Effect;
using Brannock.ObjectPool;
using Engine;
using Game.Cards;
using Game.Const;
using Requests;

namespace Game.Battle;

// The displays. Each calls back when it has ended, a missing one at once; none waits for another, the steps put them in order.
public sealed partial class BattleUI
{
    /// <summary>As good as the middle of the screen; a position of zero would count as none.</summary>
    private static readonly Vector3 screenEffectPosition = new(0.01f, 0, 0);

    [Fill] private BattleStartDisplay BattleStartDisplayPrefab;

    private bool isPlayedActionPhaseEffect;

    public void PlayBattleStartDisplay(IBattlePlayer self, IBattlePlayer opponent, Action? callback) =>
        GameUtility.MakeClone(BattleStartDisplayPrefab, GetLayer(BattleLayerLevelName.Overlay))!.Setup(self, opponent, callback);

    public void PlayTurnStartEffect(Action? callback)
    {
        flowText.Text = Localization.Get("Battle/turn_start");
        PlayDisplay<TurnStartEffect>(EffectNameConst.Battle.TurnStartDisplay, callback, effect => effect?.SetTurnText(Battle.Turn.Value));
    }

    /// <summary>The flow state changes only after most banners, so the flow text takes their words.</summary>
    public void PlayPhaseDisplayEffect(string effectName, Action? callback) =>
        PlayDisplay<PhaseDisplayEffect>(effectName, callback, effect => flowText.Text = effect?.Title ?? flowText.Text);

    /// <summary>Plays once in a turn; after that it calls back at once.</summary>
    public void PlayActionPhaseDisplay(Action? callback)
    {
        ShowFlow(BattleFlowState.ActionActionSkill);
        if (isPlayedActionPhaseEffect)
        {
            callback?.Invoke();
            return;
        }

        isPlayedActionPhaseEffect = true;
        PlayPhaseDisplayEffect(EffectNameConst.Battle.ActionDisplay, callback);
    }

    public void ResetActionPhaseEffectFlag() => isPlayedActionPhaseEffect = false;

    public void PlayCardOpenDisplayEffect(BattingType result, ICard? myCard, ICard? opponentCard, Action? callback) =>
        PlayDisplay<CardOpenDisplayEffect>(EffectNameConst.Battle.CardOpenDisplay, callback, effect => effect?.Setup(result, myCard, opponentCard));

    public void PlayChangeTimeEffect(BattleEnvironment time, Action? callback) =>
        PlayDisplay<BattleTimeChangeDisplayEffect>(EffectNameConst.Battle.TimeChangeDisplay, callback, effect => effect?.playBattleTime = time);

    /// <summary>Plays a skill's effect over the whole screen. An effect on a unit is the unit's to play: for that genre nobody is called.</summary>
    /// <param name="effectId">The effect.</param>
    /// <param name="paramCallback">Called once: when the effect strikes, or else just before its end.</param>
    /// <param name="endCallback">Called at its end.</param>
    /// <param name="genre">What the effect covers.</param>
    public void PlaySkillEffect(int effectId, Action? paramCallback, Action? endCallback, SkillEffectGenre genre)
    {
        if (genre == SkillEffectGenre.Unit)
            return;
        var placement = new EffectTransform { Parent = UIEffectManager.Root, LocalPosition = screenEffectPosition };
        EffectManager.Instance!.PlayEffect<SkillEffect>(placement, End, effect => effect?.AtParameterText(Strike), SkillEffect.NameOf(effectId));

        void Strike() => Interlocked.Exchange(ref paramCallback, null)?.Invoke();

        void End()
        {
            Strike();
            endCallback?.Invoke();
        }
    }

    private void PlayDisplay<T>(string effectName, Action? callback, CreateObjectCallback<T>? setup)
        where T : EffectUnitBase
        => EffectManager.Instance!.PlayEffect(new EffectTransform { Parent = GetLayer(BattleLayerLevelName.Display) }, callback, setup, effectName);
}
