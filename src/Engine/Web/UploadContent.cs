using System.Net;

namespace Engine;

/// <summary>A body that tells of each piece that has left, so that a slow line is not taken for a silent host.</summary>
internal sealed class UploadContent(byte[] body, Action moved) : HttpContent
{
    private const int Piece = 1 << 14;

    protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
    {
        for (var start = 0; start < body.Length; start += Piece)
        {
            await stream.WriteAsync(body.AsMemory(start, Math.Min(Piece, body.Length - start)));
            moved();
        }
    }

    protected override bool TryComputeLength(out long length)
    {
        length = body.Length;
        return true;
    }
}
