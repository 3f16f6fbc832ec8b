/*
 * Numbers for a message's client_status; Envelopes.Make defaults to Ready.
 */
namespace Server.Battle.Wire;

internal enum ClientStatus
{
    Ready = 0,
    Waiting = 1,
    Disconnected = 99,
}
