/*
 * Joins a skill's type and owner with the result of one effect, read from JSON or built in code.
 * SkillInvokeReceiveData wraps it as a message, and the outcome for each target sits in
 * InvokeResult.
 */
using Brannock.Serialization;
using Game.Skills;

namespace Requests;

/// <summary>One effect of a skill.</summary>
public sealed class SkillInvokeData : IReceivedRecord
{
    public SkillType Type;
    public SkillOwnerData? Owner;
    public SkillInvokeResultData? InvokeResult;
    public bool IsLastEffect;
    public bool IsCloseTiming;
    /// <summary>
    /// Two levels of string keys lead to a number, and an inner dictionary can be null too.
    /// </summary>
    public Dictionary<string, Dictionary<string, int>?>? ChangedVariables;

    public SkillInvokeData()
    {
    }

    /// <summary>
    /// Leaves both flags false and ChangedVariables null.
    /// </summary>
    public SkillInvokeData(SkillType type, SkillOwnerData? owner, SkillInvokeResultData? invokeResult)
    {
        Type = type;
        Owner = owner;
        InvokeResult = invokeResult;
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("type", out Type, false)
        || reader.ReadObject("owner", ref Owner)
        || reader.ReadObject("invoke", ref InvokeResult)
        || reader.Read("is_last_effect", out IsLastEffect)
        || reader.Read("is_close_timing", out IsCloseTiming)
        || reader.Read("changed_variables", out ChangedVariables);
}
