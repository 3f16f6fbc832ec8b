using Newtonsoft.Json;

/// <summary>How the stage looks on which packs are opened.</summary>
public sealed class GachaData
{
    [JsonProperty("rarity")]
    public int Rarity;

    [JsonProperty("rate")]
    public int Rate;

    /// <summary>A <see cref="GachaMain.GachaEffectType"/>.</summary>
    [JsonProperty("monolith")]
    public string? Monolith;

    /// <summary>A <see cref="GachaMain.GachaEffectParticleType"/>.</summary>
    [JsonProperty("particle")]
    public string? Particle;

    /// <summary>A <see cref="GachaMain.GachaEffectType"/>.</summary>
    [JsonProperty("crystal")]
    public string? Crystal;
}
