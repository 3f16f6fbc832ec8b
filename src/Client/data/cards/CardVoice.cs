using Brannock.Sound;
using Engine;
using Game.Battle;
using Game.Skills;

namespace Game.Cards;

/// <summary>Lets a card speak. In a battle it does not say the same thing twice in a row.</summary>
public sealed class CardVoice(CardVoiceData cardVoiceData)
{
    /// <summary>The voice of a card that never says anything.</summary>
    public CardVoice()
        : this(new CardVoiceData())
    {
    }

    public int Id => cardVoiceData.Id;

    public int CardId => cardVoiceData.CardId;

    public string? AttackSkill => cardVoiceData.AttackSkill;

    public string? RestSKill => cardVoiceData.RestSKill;

    public string? MoveSkill => cardVoiceData.MoveSkill;

    public string? ShieldBreakSkill => cardVoiceData.ShieldBreakSkill;

    public string? LeaderBreakSkill => cardVoiceData.LeaderBreakSkill;

    public string? Skill1 => cardVoiceData.Skill1;

    public string? Skill2 => cardVoiceData.Skill2;

    public string? Skill3 => cardVoiceData.Skill3;

    public string? Skill4 => cardVoiceData.Skill4;

    public string? Summon => cardVoiceData.Summon;

    public string? Close => cardVoiceData.Close;

    public string? Speech => cardVoiceData.Speech;

    /// <summary>The name of the voice for an occasion, if there is one.</summary>
    public string? GetVoice(CardVoiceType type) => type switch
    {
        CardVoiceType.Attack => AttackSkill,
        CardVoiceType.Rest => RestSKill,
        CardVoiceType.Move => MoveSkill,
        CardVoiceType.ShieldBreak => ShieldBreakSkill,
        CardVoiceType.LeaderBreak => LeaderBreakSkill,
        CardVoiceType.Skill1 => Skill1,
        CardVoiceType.Skill2 => Skill2,
        CardVoiceType.Skill3 => Skill3,
        CardVoiceType.Skill4 => Skill4,
        CardVoiceType.Summon => Summon,
        CardVoiceType.Close => Close,
        CardVoiceType.Speech => Speech,
        _ => null,
    };

    /// <summary>Speaks in place of whoever speaks now.</summary>
    public void Play(CardVoiceType type)
    {
        if (GetVoice(type) is not { Length: > 0 } name)
            return;
        Log.Info($"play voice!! name={name}");
        SoundManager.Instance?.PlayVoice(name);
    }

    /// <summary>Speaks together with whoever speaks now.</summary>
    /// <param name="type">The occasion.</param>
    /// <param name="mulitplePlayCheck">Whether to keep silent when these were the last words that the battle has heard.</param>
    public void PlayOneShot(CardVoiceType type, bool mulitplePlayCheck)
    {
        var heard = BattleManager.SharedData?.VoiceMultiplePlay;
        if (GetVoice(type) is not { Length: > 0 } name || (mulitplePlayCheck && heard?.IsPlay(Id, type) == false))
            return;
        Log.Info($"play voice!! name={name}");
        SoundManager.Instance?.PlayOnshotVoice(name);
        heard?.SaveData(Id, type);
    }

    /// <summary>Speaks as one who uses a skill. The rank-up has no words, and whatever follows it may be heard.</summary>
    public void PlayBySkill(SkillIndexName indexName)
    {
        if (indexName is >= SkillIndexName.Attack and <= SkillIndexName.Skill4)
        {
            PlayOneShot((CardVoiceType)indexName, true);
            return;
        }

        Log.Warning("[CardVoice] このスキルの発動にボイスは対応していません");
        BattleManager.SharedData?.VoiceMultiplePlay.Clear();
    }

    /// <summary>Silences the voice that plays, whoever it is.</summary>
    public void Stop() => SoundManager.Instance?.StopVoice();
}
