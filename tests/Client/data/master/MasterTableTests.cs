/*
 * Loads master tables from published bundles and checks that a bad table is reported without
 * holding up the start or harming the others. Start publishes the given tables, starts the bundle
 * game and returns a MasterDataManager that is not yet initialized. The tests then call
 * Initialize, step the stage until IsInitialized and read the tables from the static sources. A
 * separate test needs no server data and checks row by row how JSON columns reach properties.
 */
using Brannock.Serialization;
using Engine;
using Game.Master;
using Xunit;

namespace Client.Tests;

public sealed class MasterTableTests : IDisposable
{
    /// <summary>
    /// Three rows count, even the one without an id. The nested id 9 in an unknown column must be
    /// skipped, and of the two rows with id 3 the first is the one found.
    /// </summary>
    private const string Rows = """{"data":[{"id":3,"name":"first","unknown":{"id":[9]}},{"name":"nameless"},{"id":3,"name":"second"}]}""";

    private readonly NewDevice device = new();
    private readonly LocalServer server = new(TimeProvider.System);
    private readonly SteppedStage stage = new();
    /// <summary>
    /// Null until Start has run, so a test must call that before it uses this field.
    /// </summary>
    private BundleGame bundles = null!;

    public void Dispose()
    {
        // The stage stops first, so no step can still reach for the server or the device's
        // folders.
        stage.Dispose();
        server.Dispose();
        device.Dispose();
    }

    /// <summary>
    /// Broken JSON, a wrong type, a null row or table and an empty text must all count as errors,
    /// whereas an empty list is a good table with 0 rows. In the last two cases the text is sound,
    /// but the asset has another name, or the bundle needs one that is not published.
    /// </summary>
    [Theory]
    [InlineData(Rows, "3 rows, 3 is first")]
    [InlineData("""{"version":1,"data":[]}""", "0 rows, 3 is -")]
    [InlineData("""{"data":[{"id":3,"name":"first"},{"id":4""", "error")]
    [InlineData("""{"data":[{"id":"three"}]}""", "error")]
    [InlineData("""{"data":[null]}""", "error")]
    [InlineData("""{"data":null}""", "error")]
    [InlineData("null", "error")]
    [InlineData("no table", "error")]
    [InlineData("", "error")]
    [InlineData(Rows, "error", "elsewhere")]
    [InlineData(Rows, "error", "_card_tribe_1", "nowhere")]
    public void WhateverATableHoldsTheStartGoesOnAndTheOthersCanBeRead(string text, string outcome, string asset = "_card_tribe_1", string? needs = null)
    {
        // The first table lies in a folder and is still found as card_tribe_1. The other two are
        // sound, so the outcome depends on the first alone.
        var tables = Start(
            new MadeBundle("old/card_tribe_1", text, needs is null ? [] : [needs]) { Asset = asset },
            new MadeBundle("card_tribe_2", Rows) { Asset = "_card_tribe_2" },
            new MadeBundle("recipes", Rows) { Asset = "_recipes" });
        var request = tables.Initialize();
        // Initialize returns before the tables are there; they come while the stage is stepped.
        Assert.Null(MasterDataManager.CardTribe2Sources.Latest);
        stage.Await(() => tables.IsInitialized, "The start waits for ever");

        // The request must be done even when it is an error, since the start waits for it.
        Assert.Equal((true, outcome == "error"), (request.IsDone, request.IsError));
        var table = MasterDataManager.CardTribe1Sources.Latest;
        // A table that failed has no Latest. A table without row 3 gives "-", as in "0 rows, 3 is
        // -".
        Assert.Equal(outcome, table is null ? "error" : $"{table.All!.Length} rows, 3 is {table.GetById(3)?.Name_JP ?? "-"}");
        Assert.Equal("first", MasterDataManager.CardTribe2Sources.Latest!.GetById(3)!.Name_JP);

        // A repeated call must also end, and with the same outcome.
        var second = tables.Initialize();
        stage.Await(() => tables.IsInitialized);
        Assert.Equal((true, outcome == "error"), (second.IsDone, second.IsError));
    }

    [Fact]
    public void ATableThatHasFailedIsLoadedWhenThePlayerTriesAgain()
    {
        var tables = Start(new MadeBundle("card_tribe_1", Rows) { Asset = "_card_tribe_1" });
        // Spoils the stored copies of the bundles, so the table has to be fetched again and meets
        // the fault set below.
        foreach (var file in Directory.GetFiles(BundleStore.Current.WritingCache!.Folder, "*", SearchOption.AllDirectories))
            File.WriteAllText(file, "damaged");
        // The fault answers one request with status 500; the next one gets the real bundle.
        Assert.True(server.Game.Faults.TryAdd("content/bundles/1/Android/master/card_tribe_1 once status=500", out var error), error);
        var request = tables.Initialize();
        stage.Await(() => tables.IsInitialized);
        Assert.True(request.IsError);

        // Stands for the player's new try: the bundles are updated to a result first, and then the
        // same manager is initialized again.
        bundles.Update();
        stage.Await(() => bundles.Result is not null);
        request = tables.Initialize();
        stage.Await(() => tables.IsInitialized);
        Assert.False(request.IsError);
        Assert.Equal("first", MasterDataManager.CardTribe1Sources.Latest!.GetById(3)!.Name_JP);
    }

    [Fact]
    public void AStartWithoutTablesIsAnError()
    {
        // An empty list is published, so the request has nothing to load, must still end and must
        // report an error.
        var tables = Start();
        var request = tables.Initialize();
        stage.Await(() => tables.IsInitialized, "The start waits for ever");
        Assert.True(request.IsError);
    }

    /// <summary>Writes each row with values that tell the fields apart, and finds every one of them again.</summary>
    [Theory]
    [InlineData(typeof(MasterCardData), """
        card_id base_id card_name card_speech card_description expansion_id rarity recycle_crystal recycle_point craft_point recyclable craftable display_effect_id is_beginner
        override_card_image_id cv illustrator card_type element_1 tribe_1 tribe_2 level hp at df agi rng revival_sp rankup_element_level rankup_parameters
        attack_skill_id rest_skill_id move_skill_id shield_break_skill_id leader_break_skill_id skill_id_1 skill_id_2 skill_id_3 skill_id_4
        """, """
        Id BaseId Name Speech Description ExpansionId Rarity RecycleCrystal RecyclePoints CraftPoints Recyclable Craftable CardEffect IsBeginner
        OverrideCardImageId Cv Illustrator Type Element Tribe1 Tribe2 Level Hp Atk Def Agi Range RevivalSp RankupElementLevel RankupParameters
        AttackSkillId RestSkillId MoveSkillId ShieldBreakSkillId LeaderBreakSkillId SkillId1 SkillId2 SkillId3 SkillId4
        """)]
    [InlineData(typeof(MasterShielData), """
        shield_id base_id shield_name shield_description expansion_id rarity recycle_crystal recycle_point craft_point recyclable craftable display_effect_id is_beginner
        override_shield_image_id shield_speech illustrator life break_skill_id
        """, """
        Id BaseId Name Description ExpansionId Rarity RecycleCrystal RecyclePoint CraftPoint Recyclable Craftable CardEffect IsBeginner
        OverrideCardImageId Speech Illustrator Life BreakSkillId
        """)]
    [InlineData(typeof(MasterSkillData), "skill_id skill_name skill_description skill_type skill_cost skill_script", "Id Name Description Type Cost Script")]
    [InlineData(typeof(MasterCardVoiceData), """
        card_id voice_id attack_skill rest_skill move_skill shield_break_skill leader_break_skill skill_1 skill_2 skill_3 skill_4 summon close speech
        """, """
        CardId Id AttackSkill RestSkill MoveSkill SheildBreakSkill LeaderBreakSkill Skill1 SKill2 Skill3 Skill4 Summon Close Speech
        """)]
    [InlineData(typeof(MasterCardExpansionData), "id name_jp", "EntryId Name_JP")]
    [InlineData(typeof(MasterCharaImageData), "card_id image_name plate_id", "EntryId ImageName PlateId")]
    [InlineData(typeof(MasterDialogueData), "dialogue_id first_base_id first_words second_base_id second_words", "EntryId FirstBaseId FirstWords SecondBaseId SecondWords")]
    public void EveryColumnHasItsProperty(Type type, string columns, string properties)
    {
        var row = (MasterDataEntry)Activator.CreateInstance(type)!;
        // Columns and properties are matched by position, so both lists must keep the same order;
        // Split with null also breaks at line ends. A misspelt property gives null here and throws
        // in the next step.
        var members = properties.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(name => type.GetProperty(name)!).ToList();
        var values = members.Select((member, i) => Value(member.PropertyType, i)).ToList();
        // Values are written as quoted text, so the reader must turn them into numbers, booleans
        // and enums. For a card expansion this gives id "0" and name_jp "text 1". Zip stops at the
        // shorter list: a property without a column gets no value and fails the comparison below.
        var json = columns.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Zip(values, (column, value) => $"\"{column}\":\"{value}\"");
        JsonDataReader.DeserializeObject(JsonTokens.Read($"{{{string.Join(',', json)}}}"), ref row);

        Assert.Equal(values, members.Select(member => member.GetValue(row)!));
        // The first column is numbered 0, and EntryId must agree with it. For voices, a key taken
        // from voice_id would be 1.
        Assert.Equal(0, row.EntryId);
    }

    private static object Value(Type type, int number)
    {
        // A nullable property is treated as its inner type, which is also what reflection returns
        // when it has a value.
        type = Nullable.GetUnderlyingType(type) ?? type;
        // Text and numbers carry their position. For the others the value is true or the last enum
        // member, so that a field left at its default can be noticed.
        return type == typeof(string) ? $"text {number}"
            : type == typeof(bool) ? true
            : type.IsEnum ? Enum.GetValues(type).Cast<object>().Last()
            : number;
    }

    private MasterDataManager Start(params MadeBundle[] tables)
    {
        // The copies made here put each table under the source "master"; a test need not set it.
        Publisher.Publish(server.ContentFolder, 1, [.. tables.Select(table => table with { Source = "master" })]);
        bundles = new BundleGame(server.Game.ApiAddress);
        bundles.StartWhole(stage);
        return new SceneObject("Tables").AddComponent<MasterDataManager>();
    }
}
