using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>Shows a player's cards on their way to the cemetery or back to the deck; any number of them at once.</summary>
public sealed class CardCemeteryEffectController : Component
{
    private readonly List<CardCemeteryEffectUp> effectUpList = [];
    private readonly List<CardCemeteryEffectDown> effectDownToCemeteryList = [];
    private readonly List<CardCemeteryEffectDown> effectDownToDeckList = [];

    [Fill] private CardCemeteryEffectUp effectUp;
    [Fill] private CardCemeteryEffectDown effectDownToCemetery;
    [Fill] private CardCemeteryEffectDown effectDownToDeck;
    [Fill] private string triggerName = "";

    private SlideWindowController Windows => GetComponentAbove<PlayerArea>()!.SlideWindows;

    /// <param name="pos">Where the card was, as the effects' camera sees it.</param>
    /// <param name="callback">Runs when it has landed.</param>
    public void PlayToCemetery(Vector3 pos, Action? callback) => Play(pos, effectDownToCemeteryList, effectDownToCemetery, Windows.CemeteryButton.Transform, callback);

    /// <inheritdoc cref="PlayToCemetery"/>
    public void PlayToCemeteryToDeck(Vector3 pos, Action? callback) => Play(pos, effectDownToDeckList, effectDownToDeck, Windows.DeckButton.Transform, callback);

    private void Play(Vector3 pos, List<CardCemeteryEffectDown> copies, CardCemeteryEffectDown template, Transform button, Action? callback) =>
        FreeCopy(effectUpList, effectUp).Play(triggerName, pos, () =>
        {
            var falling = FreeCopy(copies, template);
            falling.targetRect = button;
            falling.Play(triggerName, callback);
        });

    private T FreeCopy<T>(List<T> copies, T template)
        where T : CardCemeteryEffect
    {
        if (copies.Find(copy => !copy.IsPlay) is { } free)
            return free;
        copies.Add((T)template.CopyObject(SceneObject));
        return copies[^1];
    }
}
