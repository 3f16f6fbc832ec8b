/*
 * Gives pictures of cards, shields and life gauges their sprites and materials from one place.
 * Material, gauge and icon lookups go straight to the filled containers, while card and shield art
 * is loaded by a task that answers through a callback. The Change methods look nothing up: they
 * write what they are given to a picture's layers, so a caller gets the sprites and materials
 * first and then hands them over. Pictures find the manager through Instance, which is set in
 * OnCreated.
 */
using System.Collections;
using Brannock.Utility;
using Engine;

namespace Game.Cards;

/// <summary>Knows how every card, shield and life gauge looks, and loads the art for those who show them.</summary>
public class CardImageManager : Component
{
    private static readonly SoleInstance<CardImageManager> instance = new("[CardImageManager]: Multiple instances detected!");

    [Fill]
    private CardMaterialContainer cardMaterialContainer;

    [Fill]
    private CardSpriteContainer cardSpriteContainer;

    [Fill]
    private ShieldMaterialContainer shieldMaterialContainer;

    [Fill]
    private ShieldSpriteContainer shieldSpriteContainer;

    [Fill]
    private LPSpriteContainer lpSpriteCotainer;

    [Fill]
    private RarityIconSpriteContainer rarityIconSpriteContainer;

    /// <summary>
    /// Can be null, so LPImageBase, CardImageUI and RarityIcon reach it with a null-conditional
    /// call and then get null or change nothing.
    /// </summary>
    public static CardImageManager? Instance => instance.Current;

    /// <summary>Calls back in a later frame: with the art, with what stands in for missing art, or with nothing.</summary>
    public void LoadCardSprite(ICardAdapter card, Action<Sprite?>? callback) =>
        StartTask(LoadSteps(card.Type, card.MasterId, card.OverrideCardImageId, callback));

    /// <inheritdoc cref="LoadCardSprite"/>
    public void LoadShieldSprite(IShieldAdapter shield, Action<Sprite?>? callback) =>
        StartTask(LoadSteps(CardType.Shield, shield.MasterShieldId, shield.OverrideCardImageId, callback));

    /// <summary>
    /// Writes both layers whole. A null is written too, so passing null for the frame clears the
    /// frame that was there instead of keeping it.
    /// </summary>
    public void ChangeCard(ICardImageController image, Sprite? cardSprite, Material? cardMaterial, Sprite? frameSprite, Material? frameMaterial)
    {
        ChangeCard(image, cardSprite, cardMaterial);
        ChangeFrame(image, frameSprite, frameMaterial);
    }

    public void ChangeCard(ICardImageController image, Sprite? sprite, Material? material)
    {
        image.CardSprite = sprite;
        image.CardMaterial = material;
    }

    public void ChangeFrame(ICardImageController image, Sprite? sprite, Material? material)
    {
        image.FrameSprite = sprite;
        image.FrameMaterial = material;
    }

    public void ChangeLP(ILPImageController image, Sprite? sprite, Material? material)
    {
        image.Sprite = sprite;
        image.Material = material;
    }

    /// <summary>The frame that tells a shield's rarity and finish, or that the player does not own it.</summary>
    public Material GetFrameMaterial(IShieldAdapter shield, bool isGrayscale) => shieldMaterialContainer.GetFrame(shield.Rarity, shield.CardEffect, isGrayscale);

    /// <summary>The frame that tells a card's type, element, rarity and finish, or that the player does not own it.</summary>
    public Material GetFrameMaterial(ICardAdapter card, bool isGrayscale) =>
        cardMaterialContainer.GetFrame(card.Type, card.Element, card.Rarity, card.CardEffect, isGrayscale);

    public Material GetCardGrayscaleMaterial() => cardMaterialContainer.Grayscale;

    public Material GetCardDefaultMaterial() => cardMaterialContainer.DefaultCard;

    public Material GetCardFoilMaterial() => cardMaterialContainer.Foil;

    public Sprite? GetFrameDefaultSprite() => shieldSpriteContainer.DefaultFrame;

    /// <summary>
    /// CardImageUI compares its frame sprite with this one to switch the starter sign, so a
    /// starter's picture must be given this very sprite.
    /// </summary>
    public Sprite? GetFrameStarterSprite() => shieldSpriteContainer.StarterFrame;

    public Sprite? ShieldLoadingMask() => shieldSpriteContainer.LoadingMask;

    public Sprite? CardLoadingMask() => cardSpriteContainer.LoadingMask;

    public Sprite? GetLPSprite(int lp, int maxLP) => lpSpriteCotainer.GetLPSprite(lp, maxLP);

    public void SetRarityIcon(RarityIcon obj, CardRarity rarity) => obj.SetSprite(rarityIconSpriteContainer.GetSprite(rarity));

    /// <summary>
    /// Runs both layers side by side from alpha 0 to 1. The reset comes first because the tweens
    /// read the current alpha: an opaque picture would otherwise go from 1 to 1 and show no fade.
    /// </summary>
    public void FadeIn(ICardImageController image, float duration, Action? callback)
    {
        SetAlpha(image, 0);
        var fading = new Sequence()
            .Then(Tween.To(image, shown => shown.CardColor.A, (shown, alpha) => shown.CardColor = shown.CardColor.WithAlpha(alpha), 1, duration))
            .With(Tween.To(image, shown => shown.FrameColor.A, (shown, alpha) => shown.FrameColor = shown.FrameColor.WithAlpha(alpha), 1, duration));
        if (callback is not null)
            fading.OnEnd(callback);
    }

    /// <summary>
    /// Replaces the alpha alone, so a tint on either layer is kept.
    /// </summary>
    public void SetAlpha(ICardImageController image, float value)
    {
        image.CardColor = image.CardColor.WithAlpha(value);
        image.FrameColor = image.FrameColor.WithAlpha(value);
    }

    protected override void OnCreated() => instance.TryBecome(this);

    private static IEnumerator LoadSteps(CardType type, int masterId, int? overrideCardImageId, Action<Sprite?>? callback)
    {
        Sprite? loaded = null;
        // Kept apart from the sprite because null is an answer too: it means that there is nothing
        // to show. Waiting for a sprite that is not null would then never end.
        var isAnswered = false;
        GameUtility.LoadCardSprite(type, masterId, overrideCardImageId, sprite =>
        {
            loaded = sprite;
            isAnswered = true;
        });
        // Yields before the first check, so the callback comes in a later frame even if the loader
        // answers at once. With a plain while loop, a quick answer could reach the caller before
        // its own method has gone on.
        do
        {
            yield return null;
        }
        while (!isAnswered);
        callback?.Invoke(loaded);
    }
}
