/// <summary>What the groups of a filter dialog learn when they are set up.</summary>
public sealed record FilterSetupData(CallingScreen CallingScreen);
