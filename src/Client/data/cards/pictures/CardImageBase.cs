using Engine;

namespace Game.Cards;

/// <summary>
/// Shows a card or shield wherever one is seen: the art, and the frame over it that tells type, element, rarity and finish.
/// Every load calls back once; when several are under way, the last one asked for is the one that shows.
/// </summary>
public abstract class CardImageBase : Component, ICardImageController
{
    private int lastRequest;
    private bool isMasked;

    public Sprite? CardSprite
    {
        get => Card?.Sprite;
        set => Card?.Sprite = value;
    }

    public Material? CardMaterial
    {
        get => Card?.Material;
        set => Card?.Material = value;
    }

    public Color CardColor
    {
        get => Card?.Color ?? default;
        set => Card?.Color = value;
    }

    public virtual Sprite? FrameSprite
    {
        get => Frame?.Sprite;
        set => Frame?.Sprite = value;
    }

    public Material? FrameMaterial
    {
        get => Frame?.Material;
        set => Frame?.Material = value;
    }

    public virtual Color FrameColor
    {
        get => Frame?.Color ?? default;
        set => Frame?.Color = value;
    }

    public bool IsShown => Card is { SceneObject.IsActive: true };

    /// <summary>Whether the art that was asked for last is still on its way.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>What shows the art, if the template has it.</summary>
    protected abstract ISpriteView? Card { get; }

    /// <summary>What shows the frame, if the template has it.</summary>
    protected abstract ISpriteView? Frame { get; }

    private static CardImageManager? Hub => CardImageManager.Instance;

    public void LoadCard(UICardData card, Action? callback) => LoadCard(card, false, callback);

    /// <param name="card">A card or a shield.</param>
    /// <param name="grayscale">Whether it is shown as one that the player does not own.</param>
    /// <param name="callback">Called when the art is shown.</param>
    public void LoadCard(UICardData card, bool grayscale, Action? callback)
    {
        if (card.Type == CardType.Shield)
            LoadCard((IShieldAdapter)card, grayscale, callback, true);
        else
            LoadCard((ICardAdapter)card, grayscale, callback, true);
    }

    public void LoadCard(IShieldAdapter shield, Action? callback) => LoadCard(shield, false, callback, true);

    public void LoadCard(ICardAdapter card, Action? callback) => LoadCard(card, false, callback, true);

    /// <param name="shield">The shield.</param>
    /// <param name="grayscale">Whether it is shown as one that the player does not own.</param>
    /// <param name="callback">Called when the art is shown.</param>
    /// <param name="loadingMask">Whether nothing is seen until then; else what was there stays.</param>
    public void LoadCard(IShieldAdapter shield, bool grayscale, Action? callback, bool loadingMask) =>
        Load((hub, received) => hub.LoadShieldSprite(shield, received), loadingMask, callback, (data, sprite) =>
        {
            data.Card.Sprite = sprite;
            data.Card.Material = GetArtFoil(shield.Rarity, shield.CardEffect, grayscale) ?? GetShieldMaterial(grayscale);
            data.Frame.Sprite = shield.IsBeginner ? Hub?.GetFrameStarterSprite() : GetShieldFrameSprite();
            data.Frame.Material = GetShieldFrameMaterial(shield, grayscale);
        });

    /// <inheritdoc cref="LoadCard(IShieldAdapter, bool, Action?, bool)"/>
    /// <param name="card">The card.</param>
    public void LoadCard(ICardAdapter card, bool grayscale, Action? callback, bool loadingMask) =>
        Load((hub, received) => hub.LoadCardSprite(card, received), loadingMask, callback, (data, sprite) =>
        {
            data.Card.Sprite = sprite;
            data.Card.Material = GetArtFoil(card.Rarity, card.CardEffect, grayscale) ?? GetCardMaterial(grayscale);
            data.Frame.Sprite = card.IsBeginner ? Hub?.GetFrameStarterSprite() : GetCardFrameSprite();
            data.Frame.Material = GetCardFrameMaterial(card, grayscale);
        });

    public virtual Material? GetShieldMaterial(bool grayscale) => GetCardMaterial(grayscale);

    public virtual Sprite? GetShieldFrameSprite() => Hub?.GetFrameDefaultSprite();

    public virtual Material? GetShieldFrameMaterial(IShieldAdapter shield, bool grayscale) => Hub?.GetFrameMaterial(shield, grayscale);

    public virtual Material? GetCardMaterial(bool grayscale) => grayscale ? Hub?.GetCardGrayscaleMaterial() : Hub?.GetCardDefaultMaterial();

    public virtual Sprite? GetCardFrameSprite() => Hub?.GetFrameDefaultSprite();

    public virtual Material? GetCardFrameMaterial(ICardAdapter card, bool grayscale) => Hub?.GetFrameMaterial(card, grayscale);

    /// <summary>Shows what another picture shows.</summary>
    public virtual void SetCardImage(CardImageBase cardImage)
    {
        if (IsDestroyed)
            return;
        Hub?.ChangeCard(this, cardImage.CardSprite, cardImage.CardMaterial);
        Hub?.ChangeFrame(this, cardImage.FrameSprite, cardImage.FrameMaterial);
    }

    public virtual void SetCardImage(CardImageData cardImageData)
    {
        if (!IsDestroyed)
            Hub?.ChangeCard(this, cardImageData.Card.Sprite, cardImageData.Card.Material, cardImageData.Frame.Sprite, cardImageData.Frame.Material);
    }

    /// <summary>Changes the art alone.</summary>
    public void SetCardImage(Sprite? sprite, Material? material)
    {
        if (!IsDestroyed)
            Hub?.ChangeCard(this, sprite, material);
    }

    public void SetFrameImage(ICardAdapter card, bool isGrayscale) => SetFrameImage(null, Hub?.GetFrameMaterial(card, isGrayscale));

    public void SetFrameImage(Sprite? sprite, Material? material)
    {
        if (!IsDestroyed)
            Hub?.ChangeFrame(this, sprite, material);
    }

    public void SetFrameImage(IShieldAdapter shield, bool isGrayscale) => SetFrameImage(null, Hub?.GetFrameMaterial(shield, isGrayscale));

    /// <param name="card">A card or a shield.</param>
    /// <param name="isHolo">Has no effect: the card's own finish counts.</param>
    /// <param name="isGrayscale">Whether it is shown as one that the player does not own.</param>
    public void SetFrameImage(UICardData card, bool isHolo, bool isGrayscale)
    {
        if (card.Type == CardType.Shield)
            SetFrameImage((IShieldAdapter)card, isGrayscale);
        else
            SetFrameImage((ICardAdapter)card, isGrayscale);
    }

    public void SetAlpha(float value) => Hub?.SetAlpha(this, value);

    /// <param name="fadeIn">Whether the picture appears gradually; only then is there a call back.</param>
    /// <param name="duration">How long that takes, in seconds.</param>
    /// <param name="callback">Called when it is fully seen.</param>
    public void Show(bool fadeIn, float duration, Action? callback)
    {
        SetActive(true);
        if (fadeIn)
            FadeIn(duration, callback);
    }

    public void FadeIn(float duration, Action? callback)
    {
        if (!IsDestroyed)
            Hub?.FadeIn(this, duration, callback);
    }

    public void Hide() => SetActive(false);

    /// <summary>Keeps art that is still on its way from being drawn; its load calls back all the same.</summary>
    public void CancelLoad()
    {
        lastRequest++;
        EndLoad();
    }

    /// <summary>All printings of the rarity EX have the same frame, so there the art shows what is a foil.</summary>
    private static Material? GetArtFoil(CardRarity rarity, CardEffect effect, bool grayscale) =>
        !grayscale && rarity == CardRarity.EX && effect == CardEffect.Hologram ? Hub?.GetCardFoilMaterial() : null;

    private void EndLoad()
    {
        IsLoading = false;
        // An earlier load, which the last one has overtaken, may have hidden the picture.
        if (isMasked)
            CardColor = FrameColor = Color.White;
        isMasked = false;
    }

    private void SetActive(bool isShown)
    {
        Card?.SceneObject.SetActive(isShown);
        Frame?.SceneObject.SetActive(isShown);
    }

    private void Load(Action<CardImageManager, Action<Sprite?>> request, bool loadingMask, Action? callback, Action<CardImageData, Sprite?> fill)
    {
        var number = ++lastRequest;
        IsLoading = true;
        if (loadingMask)
        {
            isMasked = true;
            CardColor = FrameColor = default;
        }

        if (Hub is { } hub)
            request(hub, Receive);
        else
            Receive(null);

        void Receive(Sprite? sprite)
        {
            if (!IsDestroyed && number == lastRequest)
            {
                var data = new CardImageData();
                fill(data, sprite);
                SetCardImage(data);
                EndLoad();
            }

            callback?.Invoke();
        }
    }
}
