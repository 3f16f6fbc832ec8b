using Engine;

namespace Game.Battle;

/// <summary>Marks a unit as something that the view can close in on.</summary>
public sealed class UnitSkillPinch : Component;
