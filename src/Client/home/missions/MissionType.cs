/// <summary>
/// Numbers the kinds of mission from 1, so a type left at its default of 0 is none of them.
/// </summary>
public enum MissionType
{
    Daily = 1,
    Total = 2,
    Event = 3,
}
