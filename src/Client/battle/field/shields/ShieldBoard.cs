using System.Collections;
using System.Numerics;
using Brannock.Effect;
using Brannock.Utility;
using Engine;
using Game.Cards;
using R3;

namespace Game.Battle;

/// <summary>One shield in the row. Only its own player sees its face, until it breaks.</summary>
public sealed class ShieldBoard : Component
{
    /// <summary>The tag of what takes a shield's touches; it stands within the board.</summary>
    public const string TouchTag = "Shield";

    private const string EndTag = "BreakEnd";
    private const float CurrentScale = 1.2f;
    private const float ScaleSeconds = 0.5f;
    private const float TurnSeconds = 0.3f;

    private static readonly Vector3 faceDown = new(0, 180, 0);
    private static readonly Color gray = new(0.5f, 0.5f, 0.5f);

    private readonly ObservableValue<bool> isCurrent = new(false);

    [Fill] private ShieldImage2D shieldImage;
    [Fill] private LPImage2D LPImage;
    [Fill] private SceneObject crack;
    [Fill] private Animator startEffectAnime;
    [Fill] private ShieldBoardEvent shieldBoardEvent;

    /// <summary>Where its effects play.</summary>
    [Fill]
    private Transform effect;

    [Fill] private EffectUnitAnimator shieldBreakEffectPrefab;
    [Fill] private EffectUnitParticle nextEffectPrefab;

    /// <summary>Lasts from the break until the skill starts.</summary>
    [Fill]
    private EffectUnitFlag waitBreakEffectPrefab;

    /// <summary>Lasts while the skill runs.</summary>
    [Fill]
    private EffectUnitFlag actionEffectObjectPrefab;

    private IBattlePlayer player;
    private EffectUnitFlag? actionEffectObject;
    private EffectUnitFlag? waitBreakEffect;

    public IShield Card { get; private set; }

    /// <summary>Whether it shows its back.</summary>
    public bool Hidden => !Card.IsDead && !MayBeSeen;

    public ReadOnlyValue<bool> IsCurrent => isCurrent;

    public int PlayerBattleId => player.PlayerBattleId;

    public bool IsActiveSkill { get; private set; }

    private bool MayBeSeen => player.IsHuman && !BattleManager.Instance!.Watching.IsLive;

    /// <summary>The board that a touched object stands for, if any.</summary>
    public static ShieldBoard? Of(SceneObject touched) => touched.Tag == TouchTag ? touched.GetComponentAbove<ShieldBoard>() : null;

    public void SetShield(IShield shield, IBattlePlayer owner)
    {
        Card = shield;
        player = owner;
        shieldImage.LoadCard(shield, false, null, false);
        shield.Life.Subscribe(ShowLife).AddTo(this);
        isCurrent.Subscribe(ShowCurrent).AddTo(this);
    }

    /// <summary>Turns a broken shield face up, and calls back when that is done; at once for one that stands.</summary>
    public void Dead(Action? callback)
    {
        if (!Card.IsDead)
        {
            callback?.Invoke();
            return;
        }

        shieldImage.CardColor = gray;
        shieldImage.Transform.RotateLocalTo(Vector3.Zero, TurnSeconds).OnEnd(() => callback?.Invoke());
    }

    public void SetCurrent(bool flag) => isCurrent.Value = flag;

    public void PlayShieldBreakEffect(Action? callback) => Play(shieldBreakEffectPrefab, callback, null);

    public void PlayWaitBreakEffect()
    {
        End(ref waitBreakEffect);
        Play(waitBreakEffectPrefab, null, played => waitBreakEffect = played);
    }

    public void EndWaitBreakEffect() => End(ref waitBreakEffect);

    /// <summary>Shows that the shield's skill starts.</summary>
    /// <param name="callback">Runs at the moment when the skill is to go on.</param>
    /// <param name="animeEndCallback">Runs when the shield is back in its place.</param>
    public void PlayStartEffect(Action? callback, Action? animeEndCallback)
    {
        IsActiveSkill = true;
        shieldBoardEvent.StartEffectEndEventListener(callback);
        End(ref waitBreakEffect);
        if (!isCurrent.Value)
            ShowCurrent(true);
        StartTask(PlayStart(animeEndCallback));
    }

    public void ActiveSkill()
    {
        shieldImage.CardColor = Color.White;
        End(ref actionEffectObject);
        Play(actionEffectObjectPrefab, null, played => actionEffectObject = played);
    }

    public void InactiveSkill()
    {
        IsActiveSkill = false;
        shieldImage.CardColor = gray;
        End(ref actionEffectObject);
        // Its skill may have raised it without its ever being the current one.
        if (!isCurrent.Value)
            ShowCurrent(false);
    }

    public void PlayEffect(string effectName, Action? callback) =>
        EffectManager.Instance!.PlayEffect<EffectUnitBase>(new EffectTransform { Parent = effect }, callback, null, effectName);

    private static void End(ref EffectUnitFlag? lasting)
    {
        lasting?.End();
        lasting = null;
    }

    private void Play<T>(T template, Action? callback, Action<T?>? created)
        where T : EffectUnitBase
        => EffectManager.Instance!.PlayEffect(new EffectTransform { Parent = effect }, callback, played => created?.Invoke(played), template);

    private IEnumerator PlayStart(Action? animeEndCallback)
    {
        startEffectAnime.Enabled = true;
        startEffectAnime.SetNumber(player.IsHuman ? "SelfIndex" : "OpponentIndex", Card.Index);
        EffectManager.SetMultiplyPlayByAnimator(startEffectAnime);
        startEffectAnime.Play("Start");
        yield return new WaitForAnimationByTag(startEffectAnime, EndTag);
        startEffectAnime.Enabled = false;
        if (IsActiveSkill)
            ActiveSkill();
        animeEndCallback?.Invoke();
    }

    private void ShowLife(int life)
    {
        LPImage.LoadLP(life, Card.MaxLife, false);
        crack.SetActive(Card.IsDead);
        if (Card.IsDead)
        {
            Dead(null);
            return;
        }

        shieldImage.CardColor = Color.White;
        shieldImage.Transform.LocalAngles = Hidden ? faceDown : Vector3.Zero;
    }

    private void ShowCurrent(bool isShown)
    {
        Transform.ScaleTo(isShown ? CurrentScale : 1, ScaleSeconds);
        if (isShown)
            Play(nextEffectPrefab, null, null);
    }
}
