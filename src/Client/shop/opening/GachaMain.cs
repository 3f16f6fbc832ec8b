/*
 * Runs the opening of a purchase as a chain of coroutines. Begin sets the stage, loads effects and
 * sounds, builds a GachaCard for each pack that has cards and then offers the crystal; a touch
 * starts BreakCrystal, which deals the first pack. After that, IsNext moves listCount on and deals
 * again, and returns false at the last pack. OnSkipButtonClicked unloads the scene, and
 * ShopCardConfirmDialog, which has been waiting for that, opens the results.
 */
using System.Collections;
using Brannock.Effect;
using Brannock.SceneManagement;
using Brannock.Sound;
using Brannock.UI;
using Brannock.Utility;
using Engine;
using Game.Cards;
using Game.Shop;

/// <summary>
/// The scene in which the packs of the <see cref="Haul"/> are opened. A crystal whose look tells of the best card waits for a touch and breaks;
/// then one pack after the other is dealt to the <see cref="GachaCardManager"/>. The scene unloads itself.
/// </summary>
public sealed class GachaMain : Component
{
    public const string SceneName = "GachaScene";

    /// <summary>By the crystal's grade: the triggers that break it.</summary>
    private static readonly string[] cristalNames = ["Green", "Copper", "Silver", "Gold"];

    [Fill]
    private SceneObject TopObj, BottomObj, SkyDome, TouchObj, CardList, CardArea;

    /// <summary>One for each <see cref="GachaEffectType"/>.</summary>
    [Fill]
    private List<SceneObject> MonolithTopList = [], MonolithBottomList = [], CrystalList = [], SolidShatter = [];

    /// <summary>One for each <see cref="GachaEffectParticleType"/>.</summary>
    [Fill]
    private List<SceneObject> TopEffectList = [], BottomEffectList = [];

    [Fill]
    private ButtonBase BackGround, SkipButton;

    [Fill]
    private Label PageText;

    [Fill]
    private GachaCard GachaCard;

    [Fill]
    private Animator GachaAnimator;

    [Fill]
    private GachaCardManager CardManager;

    private readonly List<GachaCard> GachaCardList = [];
    /// <summary>
    /// Index from zero of the pack on the table. Pack fails while GachaCardList is empty, so
    /// BreakCrystal tests for that before it deals.
    /// </summary>
    private int listCount;
    /// <summary>
    /// Index into CrystalList, SolidShatter and cristalNames, which must therefore keep the order
    /// of GachaEffectType: grade A gives 3, the trigger "Gold".
    /// </summary>
    private int effectCrystal;
    private int effectParticle;

    /// <summary>From the plainest to the most promising.</summary>
    public enum GachaEffectType
    {
        D,
        C,
        B,
        A,
    }

    public enum GachaEffectParticleType
    {
        W,
        S,
    }

    /// <summary>The pack on the table.</summary>
    public GachaCard Pack => GachaCardList[listCount];

    /// <summary>Deals the next pack; false when there is none.</summary>
    public bool IsNext()
    {
        // With three packs, listCount 2 is the last one, as 2 + 1 reaches the count.
        if (listCount + 1 >= GachaCardList.Count)
            return false;
        // Must come before the increment, since Pack reads listCount and would otherwise hide the
        // new pack.
        Pack.SceneObject.SetActive(false);
        listCount++;
        Deal();
        return true;
    }

    /// <summary>Ends the scene. The results hold every card, turned or not.</summary>
    public void OnSkipButtonClicked()
    {
        // Removed first, so that a second click cannot unload the scene again.
        SkipButton.RemoveAllClickCallback();
        // The list of results and the effects stay, because GachaResultDialog still reads the
        // results; Haul.Clear resets them when it closes.
        GameDatabase.Player.InitUserCard();
        SoundManager.Instance?.StopEarlierSE();
        GameSceneManager.Instance?.UnloadScene(SceneName);
    }

    protected override void OnStarted() => StartTask(Begin());

    /// <summary>An unknown grade counts as the plainest.</summary>
    private static int GradeOf<T>(string effect)
        where T : struct, Enum
        => Math.Max(0, Array.IndexOf(Enum.GetNames<T>(), GameDatabase.Player.UserGachaEffect.GetValueOrDefault(effect)));

    private IEnumerator Begin()
    {
        SafeAreaLayout.SetTopPosY(SkipButton.Transform, 0);
        SafeAreaLayout.SetTopPosY(PageText.Transform, 0);
        SkipButton.SetClickCallback(OnSkipButtonClicked);
        SetStage();
        // Both callbacks count this down, in whichever order they come; the opening goes on at 0.
        var loading = 2;
        EffectManager.Instance!.LoadEffects(EffectCategory.Gacha, _ => loading--);
        SoundManager.Instance!.LoadSounds("gacha_se", _ => loading--);
        yield return Wait.Until(() => loading == 0);

        SoundManager.Instance.PlaySE("20105");
        CardManager.SetGacha(this);
        // A pack of which the game knows no card is left out here, so it gets no page and does not
        // count in the page text.
        foreach (var cards in GameDatabase.Player.UserCardPack.Select(Haul.CardsOf).Where(cards => cards.Count > 0))
            AddPack(cards);
        yield return new WaitForAnimationByName(GachaAnimator, "Idle", 0, 0);

        SoundManager.Instance.PlaySE("20106");
        BackGround.SetClickCallback(() => StartTask(BreakCrystal()));
        ShowPrompt(true);
    }

    private void SetStage()
    {
        // GradeOf takes the position of the server's text among the enum's names: "B" gives 2,
        // while a missing or unknown text gives -1, which is raised to 0.
        var effectMonolith = GradeOf<GachaEffectType>(nameof(GachaData.Monolith));
        effectCrystal = GradeOf<GachaEffectType>(nameof(GachaData.Crystal));
        effectParticle = GradeOf<GachaEffectParticleType>(nameof(GachaData.Particle));
        MonolithTopList[effectMonolith].SetActive(true);
        MonolithBottomList[effectMonolith].SetActive(true);
        CrystalList[effectCrystal].SetActive(true);
        SolidShatter[effectCrystal].SetActive(true);
    }

    private void AddPack(List<UICardData> cards)
    {
        var pack = (GachaCard)GachaCard.CopyObject(CardArea);
        GachaCardList.Add(pack);
        // The pack is already in the list, so the names begin with Cards_1.
        pack.SceneObject.Name = $"Cards_{GachaCardList.Count}";
        pack.Fill(cards);
    }

    private void ShowPrompt(bool isShown)
    {
        BackGround.Show(isShown);
        TouchObj.SetActive(isShown);
        TopEffectList[effectParticle].SetActive(isShown);
    }

    private IEnumerator BreakCrystal()
    {
        SoundManager.Instance?.StopBGM(false, 0);
        SoundManager.Instance?.PlaySE("20107");
        // Hides the touch area as well, so that the crystal cannot be broken twice.
        ShowPrompt(false);
        EffectManager.Instance?.PlayEffect<EffectUnitParticle>(
            null, null, effect => effect?.Transform.Position = Transform.Position, EffectManager.GetEffectName(EffectCategory.Gacha, "eff_start"));
        yield return Wait.Seconds(0.5);

        BottomEffectList[effectParticle].SetActive(true);
        GachaAnimator.SetTrigger(cristalNames[effectCrystal]);
        // The animator's states are named after the triggers: "Gold" leads to "CrystalCrushGold".
        yield return new WaitForAnimationByName(GachaAnimator, "CrystalCrush" + cristalNames[effectCrystal]);

        // Without a pack there is nothing to deal, and the scene ends as if it had been skipped.
        if (GachaCardList.Count == 0)
        {
            OnSkipButtonClicked();
            yield break;
        }

        TopObj.SetActive(false);
        BottomObj.SetActive(false);
        SkyDome.SetActive(false);
        CardList.SetActive(true);
        PageText.SceneObject.SetActive(true);
        Deal();
    }

    private void Deal()
    {
        PageText.Text = $"{listCount + 1}/{GachaCardList.Count}";
        // Both calls work on the pack at listCount, so listCount must be set before Deal runs.
        Pack.CardHaichi();
        CardManager.BeginPack();
    }
}
