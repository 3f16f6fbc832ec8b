using Engine;

namespace Client.Tests;

/// <summary>A player's empty folder, and a program that came with the given bundles.</summary>
internal sealed class NewDevice : IDisposable
{
    private readonly PlayerFolder player = new();
    private readonly string shipped = Files.Shipped;

    public NewDevice(params string[] shippedBundles)
    {
        Files.Shipped = PlayerFolder.PathOf("shipped");
        Publisher.Ship(Files.Shipped, shippedBundles);
    }

    public void Dispose()
    {
        Files.Shipped = shipped;
        player.Dispose();
    }
}
