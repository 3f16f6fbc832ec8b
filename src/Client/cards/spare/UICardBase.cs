/*
 * Keeps one display record and draws it through the card image, an optional life gauge and an
 * optional dummy picture. SetCardData only stores the record and refreshes the gauge; LoadCard
 * then fetches the art, and its callback is the place to show it. AllHide() hides the button
 * itself, while AllHide(bool) leaves it in place, transparent and disabled, until AllShow restores
 * it.
 */
using System.Numerics;
using Brannock.UI;
using Engine;

namespace Game.Cards;

/// <summary>A button that shows the display record of a card or shield.</summary>
public class UICardBase : ButtonBase
{
    private const float GrowSeconds = 0.05f;

    [Fill]
    public CardImageUI CardImage;

    /// <summary>Stands in for the card while that moves.</summary>
    [Fill]
    public CardImageUI? DummyCardImage;

    [Fill]
    public LPImageUI? LPImage;

    private Tween? doMoveSequence;

    [Fill]
    public bool IsGrayscale { get; set; }

    public int Index { get; set; } = -1;

    public UICardData? Data { get; private set; }

    /// <summary>
    /// Relies on the button found in onSetup, so it cannot be read before that has run.
    /// </summary>
    public Graphic Image => button!.TargetGraphic!;

    /// <summary>
    /// Tests for exactly 0, so a half-faded graphic does not count as hidden.
    /// </summary>
    public bool IsDummyHide => Image.Color.A == 0;

    /// <summary>
    /// Without a record this and Num give 0, and Type gives None.
    /// </summary>
    public int MasterId => Data?.MasterId ?? 0;

    public int Num => Data?.Num ?? 0;

    public CardType Type => Data?.Type ?? CardType.None;

    public Vector3 Position => Transform.Position;

    public Transform RectTransform => Transform;

    public void SetCardData(UICardData? data)
    {
        Data = data;
        RefreshLPImage();
    }

    public void ClearCardData() => Data = null;

    /// <summary>
    /// Needs a record in Data. The gauge is refreshed after loading from whatever record is held by
    /// then, and the callback runs last.
    /// </summary>
    public void LoadCard(Action? callback) => CardImage.LoadCard(Data!, IsGrayscale, () =>
    {
        RefreshLPImage();
        callback?.Invoke();
    });

    public void RefreshLPImage()
    {
        // Hidden first, so that a button reused for a card or left empty does not keep the life of
        // an earlier shield.
        LPImage?.Hide();
        if (Data is not { Type: CardType.Shield })
            return;
        LPImage?.LoadLP(Data.MaxLife, IsGrayscale);
        LPImage?.Show();
    }

    public void AllShow(bool fadeIn, float duration)
    {
        Show(true);
        // Undoes the transparency that DummyHide leaves, as Enable below undoes its Disable.
        SetAlpha(1);
        CardShow(fadeIn, duration);
        // Only a fade-in grows the button to full size; otherwise its scale stays as it is.
        if (fadeIn)
            Transform.ScaleTo(1, GrowSeconds);
        RefreshLPImage();
        Enable();
    }

    public void CardShow(bool fadeIn, float duration) => CardImage.Show(fadeIn, duration, null);

    public void CardHide() => CardImage.Hide();

    public void AllHide()
    {
        CardHide();
        Hide(true);
    }

    /// <summary>Hides what the button shows; the button keeps its place.</summary>
    public void AllHide(bool deleteCardData)
    {
        CardHide();
        DummyHide(deleteCardData);
        LPImage?.Hide();
    }

    public void DummyHide(bool deleteCardData)
    {
        Disable();
        SetAlpha(0);
        DummyCardImage?.SetAlpha(0);
        if (deleteCardData)
            ClearCardData();
    }

    public void ShowDummySprite(Sprite? sprite, Material? material)
    {
        DummyCardImage?.SetCardImage(sprite, material);
        DummyCardImage?.Show(false, 0, null);
    }

    public void HideDummyImage() => DummyCardImage?.Hide();

    /// <summary>
    /// Brings the art back to the button and shows it at once, then hides the dummy that stood in
    /// for it.
    /// </summary>
    public void ResetDummyPosition()
    {
        CardImage.SetPosition(Position);
        CardShow(false, 0);
        HideDummyImage();
    }

    public void DoMove(UICardBase target, float duration, Action? callback)
    {
        // Ends an earlier move, so that two do not pull at the same graphic. The target's position
        // is read once; if the target moves later, it is not followed.
        doMoveSequence?.Kill();
        doMoveSequence = Image.Transform.MoveTo(target.Position, duration).OnEnd(() => callback?.Invoke());
    }

    public void SetCardImage(CardImageUI other) => CardImage.SetCardImage(other);

    public void SetLPImage(LPImageUI other) => LPImage?.SetLPImage(other);

    public void SetAlpha(float value) => CardImage.SetAlpha(value);

    protected override void onSetup() => button = GetComponent<Button>();

    protected override void onClick()
    {
        if (Data is not { } card)
            return;
        GameLog.Output(
            "[{0}]{1} Lv:{2} HP:{3} Atk:{4} Def:{5} RNG:{6} Agi:{7} *LP: {8} R:{9} / Num:{10} / {11} / Expansion:{12} / Tribe1:{13} / Tribe2:{14} / Effect:{15}",
            [card.MasterId, card.Name, card.Level, card.MaxHp, card.Atk, card.Def, card.Range, card.Agi, card.MaxLife, card.Rarity, card.Num, card.Type,
            card.ExpansionId, card.Tribe1, card.Tribe2, card.CardEffect]);
    }
}
