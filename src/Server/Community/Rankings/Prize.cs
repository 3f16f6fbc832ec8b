using Server.Economy;

namespace Server.Community;

/// <summary>What the places from one to another earn when a term ends.</summary>
internal sealed record Prize(int From, int To, params Reward[] Rewards);
