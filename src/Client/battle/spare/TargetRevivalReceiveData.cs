/*
 * Is bound to ActionCode._TBD and adds no fields.
 */
namespace Requests;

public sealed class TargetRevivalReceiveData() : ReceiveBaseData(ActionCode._TBD);
