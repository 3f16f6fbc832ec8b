using Game.Cards;

namespace Game.Battle;

/// <summary>What a battle remembers so that it does not repeat itself.</summary>
public sealed class BattleSharedData
{
    public CardVoiceMultiplePlay VoiceMultiplePlay { get; } = new();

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
}
