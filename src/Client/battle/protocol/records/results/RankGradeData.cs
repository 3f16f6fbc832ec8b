/*
 * Holds a rank as two numbers, grade and level, read one property per call.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class RankGradeData : IReceivedRecord
{
    public int Grade;
    public int Level;

    public bool Deserialize(IJsonReader reader) => reader.Read("grade", out Grade) || reader.Read("level", out Level);
}
