namespace Requests;

/// <summary>What a skill belongs to.</summary>
public enum UnitType
{
    Unit = 0,
    Shield = 1,
}
