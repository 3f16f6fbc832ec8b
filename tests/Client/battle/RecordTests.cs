/*
 * Checks the records in both directions: received texts are read into records, and sent records
 * are written to texts. For reading, both the JSON and the filled record are flattened by the two
 * Leaves overloads into a list of plain values, and the lists are compared in order. Sent records
 * are compared with their literal text. Further tests feed records with missing, unknown and null
 * keys, and pin down how names, numbers and skill results are converted. Expand must run on a text
 * with @ names before it is parsed.
 */
using System.Collections;
using System.Reflection;
using Brannock.Serialization;
using Engine;
using Game.Cards;
using Game.Skills;
using Newtonsoft.Json.Linq;
using Requests;
using Xunit;

namespace Client.Tests;

/// <summary>The battle's records against the texts that go over the wire.</summary>
public sealed class RecordTests
{
    /// <summary>Records that stand inside others, under the names by which the texts below call them.</summary>
    private static readonly Dictionary<string, string> parts = new()
    {
        ["@status"] = """{"action_code":96,"result":300,"transaction_id":1,"previous_transaction_id":2}""",
        ["@text"] = """{"ja":"ア","zh":"中","en":"a"}""",
        ["@values"] = """{"rng":1,"max_hp":2,"level":3,"hp":4,"df":5,"at":6,"agi":7,"is_rank_up":true,"is_lock":true,"is_action_end":true,"has_rank_up":true,"is_remove_candidate":true,"is_invalid_skill":true,"is_invalid_attack":true,"is_awake":true}""",
        ["@rank"] = """{"rank":{"grade":11,"level":12},"win":{"current":13,"before":14,"requirement":15},"loss":{"current":16,"before":17,"requirement":18},"battle_point":19,"rating_point":20,"bp_ranking":21,"rp_ranking":22}""",
        ["@owner"] = """{"user_id":31,"type":1,"card_index":32,"skill_id":33,"sp":34}""",
        ["@points"] = "\"position\":51,\"current\":52,\"before\":53,\"point_base\":54,\"point_extra\":55",
        ["@player"] = """
            {"user_id":1,"sp":2,"online":true,"next_sp":3,"life":4,"element_levels":{"0":5},
            "deck":{"vanish":[6],"shields":[{"master_shield_id":7,"life":8,"index":9}],"hand":[true],"cemetery":[10],
                "cards":[{"user_id":11,"index":12,"master_card_id":13,"base_id":14,"condition":5,"status":{"start":@values,"turn":@values}}]},
            "open_id":"o","field_position":{"3":15},"variables":{"AURA":16}}
            """,
        ["@profile"] = """
            {"players":{"1":{"user_name":@text,"title":@text,"guild_name":"g","level":1,"ranking":@rank,"plate_id":2,"playmat_id":3,"profile_comment":"c",
                "total_battle_results":{"rank_match_win_count":4,"rank_match_loss_count":5,"rank_match_draw_count":6,"best_rating_point":7,"best_grade":8,"best_grade_level":9},"follow_status":2}},
            "battle":{"description":@text,"winning_condition":@text,"rewards":[{"name":@text,"type":9,"master_id":1,"num":2,"resorce_id":"r"}]},
            "gm_battle":{"rewards":[]},"treasure_battle":{"rewards":[]},
            "story_battle":{"episode_id":1,"chapter_id":2,"type_id":3,"adv_id":4,"advs":[{"type":2,"adv_id":5,"sheet":"s","label":"l","battle_scenario_id":6}]}}
            """,
    };

    /// <summary>Values stand in the order of the record's members; one that is read into a wrong place or under a wrong key shows.</summary>
    public static TheoryData<Type, string> Received => new()
    {
        { typeof(ReceiveData), """{"client_status":1,"action_user_id":2,"battle":{"turn":3,"current_phase":"a","current_step":"b","next_phase":"c","next_step":"d","time":2},"is_unlock":true,"open_id":"e","_status":{"action_code":1014,"result":300,"transaction_id":4,"previous_transaction_id":5},"server_timestamp":"2030-01-02T03:04:05","battle_history":[{"index":6,"message":{"ja":"f","zh":"g","en":"h"},"replace_text":{"1":"i"}}]}""" },
        { typeof(SimpleReceiveData), """{"client_status":1,"action_user_id":2,"is_unlock":true,"open_id":"e","_status":@status,"server_timestamp":"2030-01-02T03:04:05"}""" },
        { typeof(GameStartReceiveData), """{"players":{"1":@player},"profile":@profile}""" },
        { typeof(ReconnectStartReceiveData), """{"players":{"1":@player},"profile":@profile}""" },
        { typeof(JoinRoomReceiveData), """{"players":{"1":{"open_id":"o","user_name":"n","player_battle_id":"1"}},"allow_select":1,"host_user_id":2,"guest_level":3,"guest_name":@text}""" },
        { typeof(ReturnWaitJoinReceiveData), """{"players":{"1":{"open_id":"o","user_name":"n","player_battle_id":"1"}}}""" },
        { typeof(CheckHartbeatReceiveData), """{"_status":@status,"online":true,"interval":5,"action_user_id":1,"player_online":{"1":true}}""" },
        { typeof(EmoteReceiveData), """{"action_user_id":1,"_status":@status,"emote_id":2}""" },
        { typeof(WathingPendingReceiveData), """{"wait_milliseconds":500}""" },
        { typeof(MatchingReceiveData), """{"room_id":5000000000,"action_code":1123,"open_id":"o","token":"t","url":"u","opponent_name":"n","opponent_plate_id":6}""" },
        { typeof(PlacingCardReceiveData), """{"placing_result":{"1":{"placing":true,"sp":1,"summon_result":{"card_index":2,"field_position":3},"revival_result":[{"card_index":4,"send_cemetery_index":5,"sp_cost":6}],"element_levels":{"current":{"0":7},"incremenet":{"0":8}},"remove_candidate":[{"card_index":9}]}}}""" },
        { typeof(InvokeCardOpenReceiveData), """{"card_open_result":{"1":{"type":2,"card_index":3,"card_condition":4,"changed_variables":{"AURA":5}}}}""" },
        { typeof(InvokeRankupReceiveData), """{"rankup_result":{"1":[{"card_index":3,"status":@values}]}}""" },
        { typeof(SendCemeteryReceiveData), """{"send_cemetery_result":{"user_id":1,"user_card_index":2,"sp":3,"life":4,"target_shield":{"id":5,"index":6,"life":7}}}""" },
        { typeof(VanishMagicCardReceiveData), """{"vanish_cards":[{"user_id":1,"user_card_index":2}]}""" },
        { typeof(TurnEndReceiveData), """{"turn_end":{"players":{"1":{"sp":2}},"goto_cemetery":{"1":3}}}""" },
        { typeof(DialogueReceiveData), """{"dialogue":{"dialogue_id":1,"first_card":{"card_index":2,"user_id":3},"second_card":{"card_index":4,"user_id":5}}}""" },
        { typeof(SelectUnitActionReceiveData), """{"action_select":{"user_id":1,"card_index":2,"skills":[3],"selectable":[{"skill_id":4,"target":[{"user_id":5,"card_index":6,"field_position":7}],"show_range":true}]}}""" },
        { typeof(SkillTargetReceiveData), """{"skill":{"type":4,"owner":@owner,"target":{"target_no":1,"limit":2,"list":[{"user_id":41,"field_position":42,"card_index":43}]},"is_first_effect":true}}""" },
        { typeof(SkillInvokeReceiveData), """{"skill_invoke":{"type":4,"owner":@owner,"invoke":{"effect_type":2,"results":[{"user_id":1,"hp":2}],"effect_id":3,"effect_genre":1},"is_last_effect":true,"is_close_timing":true,"changed_variables":{"1":{"AURA":4}}}}""" },
        { typeof(SkillEndCheckReceiveData), """{"is_close_timing":true,"has_next":true,"owner":@owner,"units":[{"user_id":1,"field_position":2,"is_close":true}]}""" },
        { typeof(BattleResultReceiveData), """
            {"battle_result":{"1":{"result":3,"reason":2,"experience":{"current":1,"increment":2,"detail":{"7":{"before":3,"current":4,"requirement":5}}},"level":{"current":6,"increment":7},
            "ranking":{"season":{"id":1},"rank":{"before_rank":{"grade":2,"level":3},"current_rank":{"grade":4,"level":5},"promotion":6,"consecutive_wins":7,"detail":[@rank]},"battle_point":{@points},"rating_point":{"max":8,@points}},
            "friend_request":{"button":1},"mission":{"achievement":2},"rewards":[{"description":"d","reward_type":9,"master_id":3,"name":"n","amount":4}],"story":{"clear":1,"first_clear":1}}}}
            """ },
        { typeof(BattleResultReceiveData.ResultData), """{"reason":1,"winner_user_id":2}""" },
        { typeof(CardStatusDiffData), """{"rng":1,"max_hp":2,"level":3,"df":4,"at":5,"agi":6}""" },
        { typeof(SkillResultRequestData), """{"user_id":5000000000,"result":{"target_user_id":5000000001,"sp":1}}""" },
        { typeof(PlacingCardSendData.RevivalCardData), """{"card_index":1,"send_cemetery_index":2}""" },
    };

    /// <summary>
    /// Pairs of a record and the exact text it must become, handed out through a getter so that a
    /// stage exists before the first record is constructed.
    /// </summary>
    public static TheoryData<IJsonSerialize, string> Sent
    {
        get
        {
            // A new record asks the connection for its number.
            _ = new Stage();
            // SentRecords builds its rows at this moment. Reading it before the stage is made
            // would construct the records too early.
            return SentRecords;
        }
    }

    /// <summary>
    /// A property and not a static field, because a field would construct its records when the
    /// class is initialised, before Sent has made the stage. The rows also show what is left out or
    /// written as null: UserName, IsAwake and IsFirstEffect are set but do not appear, while a
    /// missing deck list appears as null. In CardRequestData(4, 5) the first number ends up as
    /// base_id and the second as master_card_id.
    /// </summary>
    private static TheoryData<IJsonSerialize, string> SentRecords => new()
    {
        { new SimpleSendData(ActionCode.RequestDisconnect, 7, 5000000000), """{"action_code":90,"user_id":7,"room_id":5000000000}""" },
        { new GameStartSendData(), """{"action_code":1,"user_id":0,"room_id":0}""" },
        { new SelectDeckSendData(0, 0, 5, JoinAllow.NG), """{"action_code":1,"user_id":0,"room_id":0,"deck_id":5,"allow_join":1}""" },
        { new BattleReadySendData(), """{"action_code":2,"user_id":0,"room_id":0}""" },
        { new CheckHartbeatSendData(), """{"action_code":96,"user_id":0,"room_id":0}""" },
        { new GiveupSendData(), """{"action_code":97,"user_id":0,"room_id":0}""" },
        { new NpcInviteSendData(0, 0, null), """{"action_code":111,"user_id":0,"room_id":0,"npc_id":null}""" },
        { new EmoteSendData(0, 0, 4), """{"action_code":131,"user_id":0,"room_id":0,"emote_id":4}""" },
        { new MatchingJoinSendData("o", MatchingType.Free), """{"action_code":121,"open_id":"o","type":2}""" },
        { new MatchingInviteNpcSendData("o", MatchingType.Ranked), """{"action_code":122,"open_id":"o","type":1}""" },
        { new PlacingCardSendData(ActionCode.TargetPlacing, 0, 0, new() { ["2"] = 1 }, null, null, []), """{"action_code":3,"user_id":0,"room_id":0,"element_levels":{"2":1},"set_card_index":null,"summon_field_position":null,"revival_cards":[]}""" },
        { new PlacingCardSendData(ActionCode.TargetPlacing, 0, 0, null, 4, 5, [new(6, 7)]), """{"action_code":3,"user_id":0,"room_id":0,"element_levels":null,"set_card_index":4,"summon_field_position":5,"revival_cards":[{"card_index":6,"send_cemetery_index":7}]}""" },
        { new SelectUnitActionSendData(ActionCode.UnitActionCommandSend, 0, 0, new SelectedActionData(8)), """{"action_code":13,"user_id":0,"room_id":0,"action_select":{"skill_id":8}}""" },
        { new SkillTargetSendData(ActionCode.SkillTargetSend, 0, 0, [new CardSelectData(1, 2, null)]), """{"action_code":11,"user_id":0,"room_id":0,"skill_target":[{"user_id":1,"field_position":2,"card_index":null}]}""" },
        { new SkillTargetSendData(ActionCode.SkillTargetSend), """{"action_code":11,"user_id":0,"room_id":0,"skill_target":null}""" },
        { new PlayerRoomData { PlayerOpenId = "o", UserName = "n" }, """{"open_id":"o"}""" },
        { new CardStatusData { Range = 1, MaxHp = 2, Level = 3, Hp = 4, Def = 5, Atk = 6, Agi = 7, IsAwake = true }, """{"rng":1,"max_hp":2,"level":3,"is_rank_up":false,"is_lock":false,"is_action_end":false,"hp":4,"has_rank_up":null,"df":5,"at":6,"agi":7}""" },
        { new PlayerRequestData(1, 2, 3, null, new DeckRequestData([new CardRequestData(4, 5)], null)), """{"user_id":1,"sp":2,"online":false,"next_sp":0,"life":3,"element_levels":null,"deck":{"vanish":null,"shields":null,"hand":null,"cemetery":null,"cards":[{"user_id":0,"index":0,"master_card_id":5,"base_id":4,"condition":0,"status":null}]},"open_id":null}""" },
        { new PlayerPlacingResultData { Sp = 1, RemoveCandidate = [] }, """{"placing":false,"summon_result":null,"revival_result":null,"element_levels":null,"sp":1}""" },
        { new SkillTargetData(SkillType.Action, new SkillOwnerData(1, 2, null), null) { IsFirstEffect = true }, """{"type":"Action","owner":{"user_id":1,"type":"Unit","card_index":2,"skill_id":null,"sp":0},"target":null}""" },
        { new ReceiveData(ActionCode.TurnEnd), "{}" },
    };

    /// <summary>
    /// Compares values by position and not by key. A record that read 4 into at and 5 into df would
    /// give 5 before 4 and fail. Neighbouring members of a new row should therefore have different
    /// values, since two equal ones could be swapped unnoticed.
    /// </summary>
    [Theory]
    [MemberData(nameof(Received))]
    public void Received_records_take_every_value(Type type, string text) =>
        Assert.Equal(Leaves(JObject.Parse(Expand(text))), Leaves(Read(type, Expand(text)), type));

    /// <summary>
    /// The comparison is of plain strings, so the order of the keys, the written nulls and the
    /// spelling of numbers and enums all count.
    /// </summary>
    [Theory]
    [MemberData(nameof(Sent))]
    public void Sent_records_have_the_text_that_the_server_expects(IJsonSerialize record, string text) => Assert.Equal(text, JsonWriter.Serialize(record));

    /// <summary>
    /// Finds the records by reflection, so a new one in the Requests namespace with a public
    /// parameterless constructor takes part without being listed here.
    /// </summary>
    [Fact]
    public void Every_record_bears_missing_and_unknown_keys_and_null()
    {
        using var log = new LogLines();
        // Records without a public parameterless constructor are left out because Read creates its
        // instances without arguments.
        var records = typeof(ReceiveData).Assembly.GetTypes().Where(type => type.Namespace == "Requests" && typeof(IJsonSerialize).IsAssignableFrom(type) && type.GetConstructor([]) is not null).ToList();
        // Gathers the property names from every depth of the rows, including map keys such as "1"
        // and "AURA". Distinct is needed because a JObject refuses a second property of the same
        // name.
        var known = Received.SelectMany(row => JObject.Parse(Expand(row.Data.Item2)).Descendants().OfType<JProperty>()).Select(property => property.Name).Distinct();
        // One flat object with each known key set to null. Every record gets the whole of it, and
        // so meets null under its own keys as well as under foreign ones.
        var nulls = new JObject(known.Select(name => new JProperty(name, JValue.CreateNull())));
        foreach (var type in records)
        {
            // With no keys at all, a record must still be read successfully and keep what its
            // constructor gave it.
            Read(type, "{}");
            // The unknown key holds an object with a list inside, so the reader has to skip a
            // nested value completely before it can reach the next key.
            Read(type, """{"later":{"than":["this"]},"game":1}""");
            Read(type, nulls.ToString());
        }

        // Guards the search itself: if the filter matched few or no types, the loop above would
        // pass without having tested anything.
        Assert.True(records.Count > 60, $"{records.Count}");
    }

    /// <summary>
    /// Covers servers that send a number where a string is expected, or a name where a number is
    /// expected, in another case or with underscores.
    /// </summary>
    [Fact]
    public void Names_and_numbers_are_read_where_servers_differ()
    {
        // The SimpleSendData constructed further down needs a stage to get its number from.
        _ = new Stage();
        var message = Read<ReceiveData>("""{"open_id":17,"_status":{"action_code":"placingstart"},"battle":{"time":"NIGHT"}}""");
        // The number 17 becomes the string "17", and both enum names are matched without regard to
        // case.
        Assert.Equal(("17", ActionCode.PlacingStart, BattleEnvironment.Night), (message.OpenId, message.Status!.ActionCode, message.Battle!.Time));
        Assert.Equal("17", Read<SimpleReceiveData>("""{"open_id":17}""").OpenId);
        // Underscores are ignored too: substitute_max_hp finds SubstituteMaxHp.
        Assert.Equal(SkillEffectType.SubstituteMaxHp, Read<SkillInvokeResultData>("""{"effect_type":"substitute_max_hp"}""").EffectType);
        // The status here brings no action_code, yet the turn-end record still reports TurnEnd, so
        // a missing code must not reset it to zero.
        Assert.Equal(ActionCode.TurnEnd, Read<TurnEndReceiveData>("""{"_status":{"result":0}}""").Status!.ActionCode);
        // Some records go one way only. A sent one refuses to be read, and the exception comes
        // before the null reader is touched.
        Assert.Throws<NotImplementedException>(() => new SimpleSendData(ActionCode.Emote).Deserialize(null!));
        // The opposite case: a rank grade is only received, so writing it throws.
        Assert.Throws<NotImplementedException>(() => JsonWriter.Serialize(new RankGradeData()));
    }

    /// <summary>
    /// A SkillResult keeps its values under their keys and converts them on request. Failed
    /// conversions give a default and a log entry instead of an exception, so the test checks the
    /// log along with the values.
    /// </summary>
    [Fact]
    public void Results_of_skills_convert_their_values()
    {
        using var log = new LogLines();
        // Each key is a case of its own. 4294967297 is 2^32 + 1 and keeps only its low 32 bits,
        // which gives 1. The key value comes twice as a string, and the later "13" wins. Max_HP is
        // matched to MaxHP despite the underscore.
        var result = Read<SkillResult>("""{"user_id":4294967297,"value":"12","param_name":"Max_HP","condition":4,"effect":"InvalidAttack","loose":"invalid_attack","card_index":null,"close":true,"half":12.5,"value":"13"}""");
        Assert.Equal((1, 13, SkillAffectTarget.MaxHP, CardCondition.Cemetery), (result.UserId, result.Value, result.ParamTarget, result.TargetCardCondition));
        Assert.Equal(SkillResultStatusEffectType.InvalidAttack, result.GetValue<SkillResultStatusEffectType>("effect"));
        Assert.True(result.GetValue<bool>("close"));
        // Asked for as a nullable number, null is a proper answer and leaves no log entry, unlike
        // the same key read through the indexer below.
        Assert.Null(result.GetValue<int?>("card_index"));
        // Everything converted up to here must have succeeded silently, which also gives the count
        // of errors below a clean start.
        Assert.Equal("", log.Take());

        // GetValue wants the exact enum name: "InvalidAttack" was accepted above, while
        // "invalid_attack" falls back to None and is logged.
        Assert.Equal(SkillResultStatusEffectType.None, result.GetValue<SkillResultStatusEffectType>("loose"));
        // The indexer yields whole numbers, so neither 12.5 nor null can be converted. Both become
        // 0 with a log entry.
        Assert.Equal((0, 0), (result["half"], result["card_index"]));
        // The three errors are loose, half and card_index. Splitting gives one piece more than
        // there are matches, hence the subtraction.
        Assert.Equal(3, log.Take().Split("を取得のエラー").Length - 1);
        Assert.Null(result.GetValue<int?>("missing"));
        // An absent key has a message of its own, different from that of a failed conversion. The
        // exact comparison also shows that the previous Take emptied the log.
        Assert.Equal("[SkillResult]: 'missing'はスキル効果に存在しません。", log.Take());
    }

    /// <summary>
    /// For tests that know the type when compiled and want to reach its members directly.
    /// </summary>
    private static T Read<T>(string text)
        where T : IJsonSerialize, new()
        => JsonDataReader.Deserialize<T>(text)!;

    /// <summary>
    /// For tests that hold the type only as a value. It goes through DeserializeObject, which
    /// reports success, so a text that could not be read fails here and is not mistaken for a
    /// record full of defaults.
    /// </summary>
    private static object Read(Type type, string text)
    {
        var record = Activator.CreateInstance(type)!;
        // The record is passed by reference, so the variable must be returned afterwards and not
        // an earlier copy of it.
        Assert.True(JsonDataReader.DeserializeObject(JsonTokens.Read(text), ref record));
        return record;
    }

    private static string Expand(string text)
    {
        while (text.Contains('@'))
            text = parts.Aggregate(text, (longer, part) => longer.Replace(part.Key, part.Value));
        return text;
    }

    /// <summary>
    /// Walks the JSON depth first and drops the keys. Empty lists and objects give nothing, just as
    /// on the record's side. JObject.Parse turns a timestamp string into a DateTime, so it is
    /// written in the same sortable form as there.
    /// </summary>
    private static IEnumerable<string> Leaves(JToken json) => json switch
    {
        JValue value => [value.Value is DateTime time ? $"{time:s}" : $"{value}"],
        _ => json.Children().SelectMany(Leaves),
    };

    /// <summary>The values of a record in the order of its members, those of a base after its own.</summary>
    private static IEnumerable<string> Leaves(object? value, Type? message = null)
    {
        // A member that stayed null adds nothing. If the text had a value for it, the list comes
        // out one short and the comparison fails.
        if (value is null)
            return [];
        // Must come before the test for lists, since a map is enumerable too and would give pairs
        // of key and value. Only the values are compared.
        if (value is IDictionary map)
            return map.Values.Cast<object?>().SelectMany(entry => Leaves(entry));
        // A string is a sequence of characters and would fall apart without the exception.
        if (value is IEnumerable list and not string)
            return list.Cast<object?>().SelectMany(entry => Leaves(entry));
        // The texts carry enums as numbers, so 300 has to be compared with "300" and not with the
        // member's name.
        if (value is Enum member)
            return [$"{Convert.ToInt32(member)}"];
        if (value is DateTime time)
            return [$"{time:s}"];
        // Whatever is not a record by now is a plain value such as a number, a boolean or a
        // string.
        if (value is not IJsonSerialize)
            return [$"{value}"];
        // Its values lie under keys and not in fields, so the two that the row for
        // SkillInvokeReceiveData uses are fetched by hand.
        if (value is SkillResult result)
            return [$"{result.UserId}", $"{result["hp"]}"];

        // The envelope of messages has a row of its own.
        var isBody = message is not null && message != typeof(ReceiveData) && value is ReceiveBaseData;
        // Inherited public fields are included, and the order in which reflection gives them has
        // to match the order of the values in the rows.
        var fields = value.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public);
        // For a message body, only fields declared by the tested type count, because inherited
        // ones would add defaults that its row does not mention. The recursive call passes no
        // message type, so nested records are taken whole.
        return fields.Where(field => !isBody || field.DeclaringType == message).SelectMany(field => Leaves(field.GetValue(value)));
    }
}
