namespace Client.Tests;

/// <summary>The real time on a device that is so many hours ahead of UTC.</summary>
internal sealed class ZonedTime(int hours) : TimeProvider
{
    public override TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("Device", TimeSpan.FromHours(hours), null, null);
}
