/*
 * Holds the frame materials for spells: a plain one and a hologram for each element, and a single
 * gray one. The element's method picks by effect, and Choose then checks the rarity, which makes
 * no difference between N and LR. A null material or a rarity outside that range gives
 * DefaultFrame.
 */
using Engine;

namespace Game.Cards;

/// <summary>The frames of spells: one for each element, whatever the rarity.</summary>
public class GrimoirFrameMaterialController : FrameMaterialBase
{
    [Fill]
    public Material? Light_LR_SR_R_HN_N;

    [Fill]
    public Material? Dark_LR_SR_R_HN_N;

    [Fill]
    public Material? Fire_LR_SR_R_HN_N;

    [Fill]
    public Material? Water_LR_SR_R_HN_N;

    [Fill]
    public Material? Holo_Light_LR_SR_R_HN_N;

    [Fill]
    public Material? Holo_Dark_LR_SR_R_HN_N;

    [Fill]
    public Material? Holo_Fire_LR_SR_R_HN_N;

    [Fill]
    public Material? Holo_Water_LR_SR_R_HN_N;

    [Fill]
    public Material? Gray_LR_SR_R_HN_N;

    public override Material GetLightFrame(CardRarity rarity, CardEffect effect) =>
        Choose(rarity, effect == CardEffect.Hologram ? Holo_Light_LR_SR_R_HN_N : Light_LR_SR_R_HN_N);

    public override Material GetDarkFrame(CardRarity rarity, CardEffect effect) =>
        Choose(rarity, effect == CardEffect.Hologram ? Holo_Dark_LR_SR_R_HN_N : Dark_LR_SR_R_HN_N);

    public override Material GetFireFrame(CardRarity rarity, CardEffect effect) =>
        Choose(rarity, effect == CardEffect.Hologram ? Holo_Fire_LR_SR_R_HN_N : Fire_LR_SR_R_HN_N);

    public override Material GetWaterFrame(CardRarity rarity, CardEffect effect) =>
        Choose(rarity, effect == CardEffect.Hologram ? Holo_Water_LR_SR_R_HN_N : Water_LR_SR_R_HN_N);

    public override Material GetGrayFrame(CardRarity rarity) => Choose(rarity, Gray_LR_SR_R_HN_N);

    /// <summary>
    /// Relies on the order of the enum's values, from N up to LR: a rarity placed between them
    /// would be accepted here without a change.
    /// </summary>
    private Material Choose(CardRarity rarity, Material? frame) => rarity is >= CardRarity.N and <= CardRarity.LR ? frame ?? DefaultFrame : DefaultFrame;
}
