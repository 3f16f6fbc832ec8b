/*
 * Holds the action code that a received battle message can carry as debug data.
 */
namespace Requests;

public sealed class ReceiveDebugData
{
    public ActionCode OriginCode;
}
