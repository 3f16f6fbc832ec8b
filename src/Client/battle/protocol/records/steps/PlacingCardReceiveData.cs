using Brannock.Serialization;

namespace Requests;

public sealed class PlacingCardReceiveData() : ReceiveBaseData(ActionCode.InvokePlacing)
{
    public Dictionary<string, PlayerPlacingResultData?>? PlacingResult;

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadDictionary("placing_result", out PlacingResult);
}
