/*
 * Labels itself on initialization with the term for EmoteId, such as Emote/Emote3 for 3.
 */
using Brannock.UI;
using Engine;

namespace Game.Battle;

/// <summary>Offers one emote.</summary>
public sealed class EmoteButton : ButtonBase
{
    [Fill] public int EmoteId;

    protected override void onInitialize() => textComponent!.Term = EmoteMessage.TermOf(EmoteId);
}
