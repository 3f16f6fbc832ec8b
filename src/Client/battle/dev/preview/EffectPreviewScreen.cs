using Brannock.ScreenManagement;

namespace Game.Battle;

/// <summary>Holds the effect preview; see <see cref="Pellarind_EffectManager"/>.</summary>
public sealed class EffectPreviewScreen : ScreenBase;
