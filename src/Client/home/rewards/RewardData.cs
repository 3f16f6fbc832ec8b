using Game.Items;

namespace Requests.Http;

/// <summary>Something that was in a treasure box.</summary>
public sealed class RewardData : ItemData;
