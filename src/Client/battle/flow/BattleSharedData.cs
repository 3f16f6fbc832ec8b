using Game.Cards;

namespace Game.Battle;

/// <summary>What a battle remembers so that it does not repeat itself.</summary>
public sealed class BattleSharedData
{
    public CardVoiceMultiplePlay VoiceMultiplePlay { get; } = new();

    public SkillEffectMulitplePlay SkillMultiplePlay { get; } = new();

    public EmoteUsedCount EmoteUsed { get; } = new();

    /// <summary>The voice that was heard last.</summary>
    public sealed class CardVoiceMultiplePlay
    {
        private const CardVoiceType NoType = (CardVoiceType)(-9999);

        private int voiceId;
        private CardVoiceType voiceType;

        /// <summary>Whether this voice would say something new.</summary>
        public bool IsPlay(int voiceId, CardVoiceType voiceType) => (voiceId, voiceType) != (this.voiceId, this.voiceType);

        public void SaveData(int voiceId, CardVoiceType voiceType) => (this.voiceId, this.voiceType) = (voiceId, voiceType);

        /// <summary>Lets every voice be heard again.</summary>
        public void Clear() => SaveData(0, NoType);
    }

    /// <summary>The skill effect that was played last; the next hit with the same effect plays faster.</summary>
    public sealed class SkillEffectMulitplePlay
    {
        private int effectId;

        public bool IsMulitpleEffect(int effectId) => effectId == this.effectId;

        public void SaveData(int effectId) => this.effectId = effectId;

        public void Clear() => effectId = 0;
    }

    /// <summary>The emotes that the player has sent in this turn.</summary>
    public sealed class EmoteUsedCount
    {
        private int count;

        /// <summary>Whether one more is allowed.</summary>
        public bool IsEmote => count < BattleSettings.Instance?.EmoteUsedCount;

        public void AddCount(int addCount) => count += addCount;

        public void SaveData(int count) => this.count = count;

        public void Clear() => count = 0;
    }
}
