namespace Server.Guilds;

/// <param name="AcceptCondition">0 where everybody may come in; any other number asks for approval.</param>
internal sealed record Guild(int Id, string Name, Phrase Description, int AcceptCondition);
