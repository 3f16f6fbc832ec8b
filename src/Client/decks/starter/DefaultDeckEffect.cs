using Brannock.Utility;
using Engine;
using Game.Cards;

/// <summary>Celebrates the player's first deck in the colour of its element.</summary>
public sealed class DefaultDeckEffect : Component
{
    [Fill]
    private Animator animator;

    public static string AnimationName(Element element) => $"Effect_FirstDeck_Obtain{TriggerOf(element)}";

    public void SetEffectType(Element element) => animator.SetTrigger(TriggerOf(element));

    /// <summary>Begins, and answers what a task waits for until it has played.</summary>
    public IWait Play(Element element)
    {
        SetEffectType(element);
        return new WaitForAnimationByName(animator, AnimationName(element));
    }

    private static string TriggerOf(Element element) => (element is Element.Dark or Element.Fire or Element.Water ? element : Element.Light).ToString();
}
