/*
 * Holds the frame materials for units and legendaries and picks one by element, rarity and finish.
 * CardMaterialContainer calls the method for the card's element, or GetGrayFrame whatever the
 * element. Each method passes five candidates to Choose, which takes the one for the rarity. A
 * null material, or a rarity outside LR to N such as EX, ends in DefaultFrame.
 */
using Engine;

namespace Game.Cards;

/// <summary>The frames of units and legendaries: by element and rarity, with a foil for holograms that the lower rarities share.</summary>
public class CardFrameMaterialController : FrameMaterialBase
{
    [Fill]
    public Material? Light_LR;

    [Fill]
    public Material? Light_SR;

    [Fill]
    public Material? Light_R;

    [Fill]
    public Material? Light_HN;

    [Fill]
    public Material? Light_N;

    [Fill]
    public Material? Dark_LR;

    [Fill]
    public Material? Dark_SR;

    [Fill]
    public Material? Dark_R;

    [Fill]
    public Material? Dark_HN;

    [Fill]
    public Material? Dark_N;

    [Fill]
    public Material? Fire_LR;

    [Fill]
    public Material? Fire_SR;

    [Fill]
    public Material? Fire_R;

    [Fill]
    public Material? Fire_HN;

    [Fill]
    public Material? Fire_N;

    [Fill]
    public Material? Water_LR;

    [Fill]
    public Material? Water_SR;

    [Fill]
    public Material? Water_R;

    [Fill]
    public Material? Water_HN;

    [Fill]
    public Material? Water_N;

    [Fill]
    public Material? Holo_Light_LR;

    [Fill]
    public Material? Holo_Light_SR;

    /// <summary>
    /// Serves light holograms of R, HN and N alike, so a new material here changes all three.
    /// </summary>
    [Fill]
    public Material? Holo_Light_R_HN_N;

    [Fill]
    public Material? Holo_Dark_LR;

    [Fill]
    public Material? Holo_Dark_SR;

    [Fill]
    public Material? Holo_Dark_R_HN_N;

    [Fill]
    public Material? Holo_Fire_LR;

    [Fill]
    public Material? Holo_Fire_SR;

    [Fill]
    public Material? Holo_Fire_R_HN_N;

    [Fill]
    public Material? Holo_Water_LR;

    [Fill]
    public Material? Holo_Water_SR;

    [Fill]
    public Material? Holo_Water_R_HN_N;

    [Fill]
    public Material? Gray_LR;

    [Fill]
    public Material? Gray_SR;

    [Fill]
    public Material? Gray_R;

    [Fill]
    public Material? Gray_HN;

    [Fill]
    public Material? Gray_N;

    /// <summary>
    /// The shared foil fills the last three places. A light HN hologram gets Holo_Light_R_HN_N,
    /// while a light HN with another effect gets Light_HN.
    /// </summary>
    public override Material GetLightFrame(CardRarity rarity, CardEffect effect) => effect == CardEffect.Hologram
        ? Choose(rarity, Holo_Light_LR, Holo_Light_SR, Holo_Light_R_HN_N, Holo_Light_R_HN_N, Holo_Light_R_HN_N)
        : Choose(rarity, Light_LR, Light_SR, Light_R, Light_HN, Light_N);

    /// <summary>
    /// A missing foil does not fall back to the plain frame: a dark LR hologram without
    /// Holo_Dark_LR gets DefaultFrame, not Dark_LR.
    /// </summary>
    public override Material GetDarkFrame(CardRarity rarity, CardEffect effect) => effect == CardEffect.Hologram
        ? Choose(rarity, Holo_Dark_LR, Holo_Dark_SR, Holo_Dark_R_HN_N, Holo_Dark_R_HN_N, Holo_Dark_R_HN_N)
        : Choose(rarity, Dark_LR, Dark_SR, Dark_R, Dark_HN, Dark_N);

    public override Material GetFireFrame(CardRarity rarity, CardEffect effect) => effect == CardEffect.Hologram
        ? Choose(rarity, Holo_Fire_LR, Holo_Fire_SR, Holo_Fire_R_HN_N, Holo_Fire_R_HN_N, Holo_Fire_R_HN_N)
        : Choose(rarity, Fire_LR, Fire_SR, Fire_R, Fire_HN, Fire_N);

    public override Material GetWaterFrame(CardRarity rarity, CardEffect effect) => effect == CardEffect.Hologram
        ? Choose(rarity, Holo_Water_LR, Holo_Water_SR, Holo_Water_R_HN_N, Holo_Water_R_HN_N, Holo_Water_R_HN_N)
        : Choose(rarity, Water_LR, Water_SR, Water_R, Water_HN, Water_N);

    /// <summary>
    /// Takes no effect, so a hologram in gray looks like a plain card of its rarity.
    /// </summary>
    public override Material GetGrayFrame(CardRarity rarity) => Choose(rarity, Gray_LR, Gray_SR, Gray_R, Gray_HN, Gray_N);

    /// <summary>
    /// The materials must come in the order LR, SR, R, HN, N; they share one type, so the compiler
    /// would not notice a swap. The fallback applies to the whole switch and so covers both an
    /// unlisted rarity and a null material.
    /// </summary>
    private Material Choose(CardRarity rarity, Material? lr, Material? sr, Material? r, Material? hn, Material? n) => rarity switch
    {
        CardRarity.LR => lr,
        CardRarity.SR => sr,
        CardRarity.R => r,
        CardRarity.HN => hn,
        CardRarity.N => n,
        _ => null,
    } ?? DefaultFrame;
}
