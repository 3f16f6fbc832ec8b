/*
 * Receives a message under ActionCode._TBD without fields of its own.
 */
namespace Requests;

public sealed class InvokeBreakSkillReceiveData() : ReceiveBaseData(ActionCode._TBD);
