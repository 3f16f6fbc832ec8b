/*
 * Holds a skill of one of two kinds. An ordinary one is filled by Deserialize and takes its name
 * and description from the stored texts. A rank-up skill comes from CreateRankupSkill, which
 * checks the parameters and stores a delegate in describeRankup; Name and Description look at that
 * delegate before they turn to the stored texts. DescribeRankup builds the text at the time of
 * reading.
 */
using System.Globalization;
using System.Text;
using Brannock.Serialization;
using Engine;
using Game.Cards;
using Game.Skills;

namespace Game.Master;

/// <summary>A skill that cards and shields can have.</summary>
public sealed class MasterSkillData : MasterDataEntry
{
    /// <summary>HP, AT, DF, AGI and RNG.</summary>
    private static readonly string[] parameterTerms = ["Common/common_48", "Common/common_49", "Common/common_50", "Common/common_52", "Common/common_51"];

    private int id;
    private string? name;
    private string? nameEn;
    private string? description;
    private string? descriptionEn;
    private SkillType type;
    private int cost;
    private string? script;

    /// <summary>Describes a card's rank-up, of which no table tells.</summary>
    private Func<string>? describeRankup;

    /// <summary>
    /// Stays 0 for a skill that CreateRankupSkill makes, so it does not tell those apart.
    /// </summary>
    public override int EntryId => id;

    public int Id => id;

    public int Index => id;

    public string Name => describeRankup is null ? InLanguage(name, nameEn) : Localization.Get("Battle/Battle_flow_revive_rankup");

    public string Description => describeRankup?.Invoke() ?? InLanguage(description, descriptionEn);

    public SkillType Type => type;

    /// <summary>The SP that it takes.</summary>
    public int Cost => cost;

    /// <summary>What the server makes of it; skills without effects have none.</summary>
    public string? Script => script;

    /// <summary>The skill that tells of a card's rank-up. Null when the parameters are not five whole numbers.</summary>
    public static MasterSkillData? CreateRankupSkill(Element element, int rankupElementLevel, string rankupParameters)
    {
        var parts = rankupParameters.Split(',');
        // An empty string splits into one part and is turned away here. Equal lengths also let
        // DescribeRankup pair each value with its term.
        if (parts.Length != parameterTerms.Length)
        {
            GameLog.ErrorOutput("パーティションが不正です");
            return null;
        }

        var values = new int[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            // Signs and surrounding blanks pass, so " -5" becomes -5; an empty part, "1.5" or a
            // number beyond the range of int makes the whole result null.
            if (!int.TryParse(parts[i], NumberStyles.Integer, CultureInfo.InvariantCulture, out values[i]))
            {
                GameLog.ErrorOutput($"Rank-up parameter {parts[i]} is no number.");
                return null;
            }
        }

        // The text is not built yet, so each read of Description uses the localization of that
        // moment.
        return new MasterSkillData { describeRankup = () => DescribeRankup(element, rankupElementLevel, values) };
    }

    public override bool Deserialize(IJsonReader reader) =>
        reader.Read("skill_id", out id)
        || reader.Read("skill_name", out name)
        || reader.Read("skill_name_en", out nameEn)
        || reader.Read("skill_description", out description)
        || reader.Read("skill_description_en", out descriptionEn)
        || reader.Read("skill_type", out type, false)
        || reader.Read("skill_cost", out cost)
        || reader.Read("skill_script", out script);

    private static string DescribeRankup(Element element, int elementLevel, int[] values)
    {
        var text = new StringBuilder(Localization.Format("Common/rankup_condition", GameUtility.GetElementText(element), Localization.Get("Common/common_164"), elementLevel));
        // The order of parameterTerms decides which value gets which name. With 10,0,0,0,1 the
        // first and last terms are added and the zeros are skipped; five zeros leave only the
        // condition.
        foreach (var (value, term) in values.Zip(parameterTerms))
        {
            if (value != 0)
                text.Append(Localization.Format("Common/rankup_value", Localization.Get(term), value));
        }

        return text.ToString();
    }
}
