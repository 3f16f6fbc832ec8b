using System.Collections;
using Brannock.Network;
using Engine;

/// <summary>A picture that the server keeps. It shows nothing until that has come, and lets go of it at its own end.</summary>
public sealed class ServerPicture : Component
{
    private IDisposable? request;

    private RawPicture Picture => GetComponent<RawPicture>()!;

    /// <summary>Ends once the download has, with a picture or without.</summary>
    public IEnumerator Load(string? address)
    {
        if (string.IsNullOrEmpty(address))
            yield break;
        var isDone = false;
        request = NetworkManager.HttpGetTexture(address, response =>
        {
            Picture.Texture = response.GetDownloadedTexture();
            Picture.Enabled = Picture.Texture is not null;
            isDone = true;
        });
        yield return Wait.Until(() => isDone);
    }

    protected override void OnCreated() => Picture.Enabled = false;

    protected override void OnDestroyed()
    {
        request?.Dispose();
        Picture.Texture?.Destroy();
    }
}
