namespace Brannock.Network.Http;

/// <summary>What the body of an answer is decoded into.</summary>
public enum RequestDataType
{
    Raw = 0,
    Json = 1,
    Texture = 2,
    AudioClip = 3,
    AssetBundle = 4,

    /// <summary>Goes into a file as it comes; nothing stays in memory.</summary>
    File = 5,
}
