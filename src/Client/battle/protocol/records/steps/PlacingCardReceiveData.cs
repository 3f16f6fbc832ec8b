/*
 * Receives the outcome of placing for ActionCode.InvokePlacing, as one PlayerPlacingResultData per
 * player key. The constructor with ids builds the same dictionary through ByPlayer, without a
 * reader.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class PlacingCardReceiveData() : ReceiveBaseData(ActionCode.InvokePlacing)
{
    public Dictionary<string, PlayerPlacingResultData?>? PlacingResult;

    public PlacingCardReceiveData(int firstId, int secondId, PlayerPlacingResultData? first, PlayerPlacingResultData? second)
        : this() => PlacingResult = ByPlayer(firstId, secondId, first, second);

    protected override bool OnDeserialize(IJsonReader reader) => reader.ReadDictionary("placing_result", out PlacingResult);
}
