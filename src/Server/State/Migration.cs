namespace Server.State;

/// <summary>One change to the tables, applied once to every state file. A released one stays as it is; a later change is a new one.</summary>
internal sealed record Migration(string Name, string Statements);
