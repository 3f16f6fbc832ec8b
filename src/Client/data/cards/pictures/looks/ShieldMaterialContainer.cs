/*
 * Holds the materials for shields and picks a frame by rarity, finish and grayscale; the element
 * plays no part. GetFrame selects three candidates by rarity, and its local Choose takes one of
 * them.
 */
using Engine;

namespace Game.Cards;

/// <summary>How shields and their frames are drawn.</summary>
public class ShieldMaterialContainer : Component
{
    [Fill]
    public Material DefaultShield;

    [Fill]
    public Material DefaultFrame;

    [Fill]
    public Material? EX;

    [Fill]
    public Material? LR;

    [Fill]
    public Material? SR;

    [Fill]
    public Material? R;

    [Fill]
    public Material? HN;

    [Fill]
    public Material? N;

    [Fill]
    public Material? Holo_LR;

    [Fill]
    public Material? Holo_SR;

    [Fill]
    public Material? Holo_R;

    [Fill]
    public Material? Holo_HN;

    [Fill]
    public Material? Holo_N;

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

    [Fill]
    public Material? Grayscale;

    public Material GetDefaultShieldMaterial() => DefaultShield;

    public Material GetFrame(CardRarity rarity, CardEffect effect, bool isGrayscale)
    {
        // Choose captures this, so it must be set before the switch calls it.
        var isHologram = effect == CardEffect.Hologram;
        return rarity switch
        {
            CardRarity.LR => Choose(LR, Holo_LR, Gray_LR),
            CardRarity.SR => Choose(SR, Holo_SR, Gray_SR),
            CardRarity.R => Choose(R, Holo_R, Gray_R),
            CardRarity.HN => Choose(HN, Holo_HN, Gray_HN),
            CardRarity.N => Choose(N, Holo_N, Gray_N),
            _ => null,
        } ?? DefaultFrame;

        // Gray wins over the finish: an SR hologram in grayscale gives Gray_SR. A null candidate
        // is not replaced by another of the three but leads to DefaultFrame.
        Material? Choose(Material? plain, Material? hologram, Material? gray) => isGrayscale ? gray : isHologram ? hologram : plain;
    }
}
