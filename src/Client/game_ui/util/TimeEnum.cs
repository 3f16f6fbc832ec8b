/// <summary>How a count-down shows the time left.</summary>
public enum TimeEnum
{
    /// <summary>Days, hours, minutes and seconds.</summary>
    none = 0,

    /// <summary>Days alone as long as there are any; then hours, minutes and seconds.</summary>
    ZeroDayHours = 1,

    /// <summary>Hours, minutes and seconds; whole days are left out.</summary>
    Hours = 2,
}
