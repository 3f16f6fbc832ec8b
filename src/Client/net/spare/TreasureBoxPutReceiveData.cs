/*
 * Has no members, so an answer read into it yields no data.
 */
namespace Requests.Http;

public sealed class TreasureBoxPutReceiveData;
