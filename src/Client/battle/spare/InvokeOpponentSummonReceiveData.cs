/*
 * Takes ActionCode._TBD and declares no fields of its own.
 */
namespace Requests;

public sealed class InvokeOpponentSummonReceiveData() : ReceiveBaseData(ActionCode._TBD);
