using System.Collections;
using Brannock.AssetBundles;
using Brannock.Effect;
using Brannock.ScreenManagement;
using Brannock.Sound;
using Brannock.Utility;
using Engine;
using Game.Cards;
using Game.Instruction;

namespace Game;

/// <summary>What the whole game uses and what comes with its content: cards, assets, sounds and effects. It lives until the game starts anew.</summary>
public sealed class Game : Component
{
    private static readonly string[] battleSounds = ["battle_bgm", "battle_skills"];

    private static readonly SoleInstance<Game> instance = new("[Game]: Multiple instances detected!");

    [Fill]
    private List<string> CommonSounds = [];

    [Fill]
    private List<EffectCategory> CommonEffects = [];

    [Fill]
    private List<string> TutorialSounds = [];

    [Fill]
    private List<EffectCategory> TutorialEffects = [];

    [Fill]
    private List<string> Voices = [];

    public static Game? Instance => instance.Current;

    [Fill]
    public CardManager CardManager { get; set; }

    [Fill]
    public CacheManager CacheManager { get; set; }

    /// <summary>Where addresses lead that lead nowhere.</summary>
    [Fill]
    public ScreenUrl DefaultURL { get; set; } = ScreenUrl.Empty;

    public AssetPool? AssetPool => AssetPool.Instance;

    public SoundManager? SoundManager => SoundManager.Instance;

    public EffectManager? EffectManager => EffectManager.Instance;

    /// <summary>A task that ends when sounds and effects have come, or have turned out to be missing; so do the others.</summary>
    public IEnumerator LoadCommonResources() => Load(CommonSounds, CommonEffects);

    public IEnumerator LoadTutorialResources() => Load(TutorialSounds, TutorialEffects);

    public IEnumerator LoadVoices() => Load(Voices, []);

    /// <summary>The first battle of a new player has all it needs from their lessons.</summary>
    public IEnumerator LoadBattleResources()
    {
        if (InstructionManager.Instance is { IsInitialTutorial: true })
            yield break;
        yield return Load(battleSounds, [EffectCategory.Default, EffectCategory.Skill, EffectCategory.TutorialSkill]);
        yield return null;
    }

    public void UnloadTutorialResources() => Unload(TutorialEffects, TutorialSounds);

    public void UnloadBattleResources() => Unload([EffectCategory.Default, EffectCategory.TutorialSkill, EffectCategory.Skill], battleSounds);

    public void Shutdown() => SceneObject.Destroy();

    protected override void OnCreated()
    {
        if (instance.TryBecome(this))
            Stage.Current.Scenes.Keep(SceneObject);
    }

    private IEnumerator Load(IReadOnlyCollection<string> sounds, IReadOnlyCollection<EffectCategory> effects)
    {
        var pending = 0;
        if (sounds.Count > 0 && SoundManager is not null)
        {
            pending++;
            SoundManager.LoadSounds([.. sounds], _ => pending--);
        }

        foreach (var category in EffectManager is null ? [] : effects)
        {
            pending++;
            EffectManager!.LoadEffects(category, _ => pending--);
        }

        yield return Wait.Until(() => pending == 0);
    }

    private void Unload(IEnumerable<EffectCategory> effects, IEnumerable<string> sounds)
    {
        foreach (var category in effects)
            EffectManager?.UnloadEffects(category);
        foreach (var category in sounds)
            SoundManager?.UnloadSoundCateogry(category);
    }
}
