namespace Server.Faults;

/// <summary>A request as it came in; the path as <see cref="FaultSwitches"/> takes it.</summary>
public sealed record LoggedRequest(string Path, string Body);
