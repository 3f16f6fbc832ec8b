using Engine;

/// <summary>Something with a picture that the server keeps.</summary>
public interface IBanner
{
    string? BannerURL { get; }

    /// <summary>None until it has arrived, or where it could not be had.</summary>
    Texture? Texture { get; set; }
}
