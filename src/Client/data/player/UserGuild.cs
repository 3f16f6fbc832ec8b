/// <summary>The guild that the player belongs to, if any.</summary>
public sealed class UserGuild
{
    public string? GuildId { get; private set; }

    public void SetGuildId(string? guildId) => GuildId = guildId;
}
