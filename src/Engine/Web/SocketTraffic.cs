namespace Engine;

/// <summary>
/// The messages of a stage's sockets that are open now. A run that is faster than real time compares them with the host's counts,
/// and so knows whether one is on its way.
/// </summary>
public sealed class SocketTraffic
{
    private int sent;
    private int received;

    public int Sent => Volatile.Read(ref sent);

    public int Received => Volatile.Read(ref received);

    internal void Add(int moreSent, int moreReceived)
    {
        Interlocked.Add(ref sent, moreSent);
        Interlocked.Add(ref received, moreReceived);
    }
}
