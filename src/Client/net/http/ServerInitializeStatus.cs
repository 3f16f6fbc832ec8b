/*
 * Tells how a server's setup ended; None until it has.
 */
namespace Brannock.Network;

public enum ServerInitializeStatus
{
    None = 0,
    Initialized = 1,
    Error = 2,
}
