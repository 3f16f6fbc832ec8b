using Brannock.Effect;
using Brannock.Sound;
using Engine;
using Game.Cards;
using Game.Master;
using Game.Skills;
using Requests;

namespace Game.Battle;

/// <summary>
/// The effect preview, for whoever works on the looks of skills: the keys put test units on a field and play effects on them, without a battle.
/// Up and down choose the square, left shift the side; left and right the unit or the effect, and Enter places or plays it.
/// </summary>
public sealed class Pellarind_EffectManager : Component
{
    private const int Squares = 9;
    private const int MiddleSquare = 5;
    private const int RandomUnits = 100;

    /// <summary>The mini view comes when no key has been pressed for so many frames.</summary>
    private const int QuietFrames = 30;

    private readonly IUnit?[] Unit = new IUnit?[Squares], EnemyUnit = new IUnit?[Squares];

    [Fill] private Pellarind_PhaseSelecter PhaseSelecter;
    [Fill] private SceneObject MiniView;

    /// <summary>Holds "BattleArea_Board_P/Board1" to "BattleArea_Board_E/Board9".</summary>
    [Fill] private SceneObject fieldTemplate;

    /// <summary>What the skill numbers stand for.</summary>
    [Fill] private List<int> effectIds = [];

    [Fill] private string[] soundCategories = [];

    private SceneObject field;
    private int nSkillNum = 1;
    private int nMiniViewCnt;

    public bool bPlayerFlug { get; private set; } = true;

    public int nUnitNum { get; private set; }

    public int nAttackPanelNum { get; private set; } = 1;

    public int EffectId => effectIds[nSkillNum];

    private static Keyboard Keys => Stage.Current.Service<Keyboard>();

    private static int Step => (Keys.WasPressed(Key.Right) ? 1 : 0) - (Keys.WasPressed(Key.Left) ? 1 : 0);

    private ref IUnit? Chosen => ref (bPlayerFlug ? Unit : EnemyUnit)[nAttackPanelNum - 1];

    protected override void OnStarted()
    {
        field = fieldTemplate.Copy(EffectManager.Root.SceneObject);
        EffectManager.Instance!.LoadEffects([EffectCategory.Default, EffectCategory.Skill], null);
        SoundManager.Instance!.LoadSounds(soundCategories, null);
        PhaseSelecter.PhaseChanged += () => nMiniViewCnt = 0;
        nAttackPanelNum = MiddleSquare;
        foreach (var side in (bool[])[false, true])
        {
            bPlayerFlug = side;
            Place();
        }

        nAttackPanelNum = 1;
    }

    protected override void OnUpdated()
    {
        nAttackPanelNum = Math.Clamp(nAttackPanelNum + (Keys.WasPressed(Key.Up) ? 1 : 0) - (Keys.WasPressed(Key.Down) ? 1 : 0), 1, Squares);
        bPlayerFlug ^= Keys.WasPressed(Key.LeftShift);
        if (PhaseSelecter.Phase == Pellarind_PhaseSelecter.EffectTool_Phase.Chara)
            FollowUnitKeys();
        else
            FollowSkillKeys();
        MiniView.SetActive(nMiniViewCnt >= QuietFrames);
    }

    protected override void OnDestroyed()
    {
        foreach (var unit in Unit.Concat(EnemyUnit))
            unit?.Remove();
        field?.Destroy();
    }

    private void FollowUnitKeys()
    {
        nUnitNum = Math.Max(0, nUnitNum + (Keys.IsHeld(Key.Right) ? 1 : 0) - (Keys.IsHeld(Key.Left) ? 1 : 0));
        if (Keys.WasPressed(Key.Enter))
            Place();
        if (!Keys.WasPressed(Key.Z))
            return;
        if (Chosen is null)
            GameLog.Output(bPlayerFlug ? "指定された場所にはユニットがいません(プレイヤ側)" : "指定された場所にはユニットがいません(エネミ側)");
        Chosen?.Remove();
        Chosen = null;
    }

    private void FollowSkillKeys()
    {
        nSkillNum = Math.Clamp(nSkillNum + Step, 0, effectIds.Count - 1);
        nMiniViewCnt = Step != 0 || Keys.WasPressed(Key.Enter) ? 0 : nMiniViewCnt + 1;
        if (!Keys.WasPressed(Key.Enter))
            return;
        if (Chosen is null)
            GameLog.Output("そこにゆにっとはいない");
        Chosen?.PlaySkillEffect(SkillAffectTarget.HP, SkillAffectType.Substract, EffectId, "-10", null, SkillEffectGenre.Unit, SKillCondition.Good);
    }

    private void Place()
    {
        var square = field.Find($"BattleArea_Board_{(bPlayerFlug ? "P" : "E")}/Board{nAttackPanelNum}");
        if (square is null || Chosen is not null)
        {
            GameLog.Output(square is null ? "ターゲットオブジェクトなし" : "そこにはすでにユニットがいる");
            return;
        }

        // The unit borrows the picture of the card at that place in the tables.
        var cards = MasterDataManager.CardSources.Latest!.All!;
        var id = cards[(Keys.IsHeld(Key.RightShift) ? Chance.Source.Next(RandomUnits) : nUnitNum) % cards.Length].Id;
        Chosen = UnitFactory.CreateUnit(new Card(new MasterCardData(new MasterCardData.Data
        {
            id = id,
            baseId = id,
            name = bPlayerFlug ? "プレイヤーユニット" : "エネミーユニット",
            description = "説明",
            illustrator = "絵を書いた人の名前",
            cardType = CardType.Unit,
            rarity = CardRarity.N,
            level = 1,
            hp = 100,
            atk = 50,
        })));
        Chosen.SetPosition(square.Transform.Position);
    }
}
