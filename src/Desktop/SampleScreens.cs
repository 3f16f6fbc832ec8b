using Brannock.ScreenManagement;
using Brannock.Serialization;
using Engine;
using Game.Cards;
using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>Opens any screen or dialog by its name, with the data of the file "NAME.sample.json" that stands beside its template.</summary>
internal sealed class SampleScreens(string content)
{
    /// <summary>Answers what kept the screen from opening. Dialogs open over everything, screens in place of the present one.</summary>
    public string? Open(string name)
    {
        if (Bundle.Find<SceneObject>(name)?.GetComponent<ScreenBase>() is not { } template)
            return $"there is no screen {name}";
        var manager = template.HasPopup ? FindDialogManager(name) : ScreenManager.Main;
        if (manager is null)
            return "there is nothing yet to show it on";
        if (!manager.HasScreen(name))
            manager.AddExternalScreenTemplate(template.SceneObject);
        var options = ScreenOption.ForceCreateNew | (template.HasPopup ? ScreenOption.OnScreen : ScreenOption.None);
        return manager.ChangeScreen(name, ReadSample(name), options) ? null : "another screen is on its way";
    }

    /// <summary>A dialog of the menu may lead to others there.</summary>
    private static ScreenManager? FindDialogManager(string name) =>
        ScreenManager.Main?.DialogScreenManager is { } menu && menu.HasScreen(name) ? menu : UIManager.Instance?.FrontDialogManager;

    /// <summary>A value is a text, a number, a flag, a list of them, or a record: {"class": "CommonDialogData", …}.</summary>
    private ScreenData ReadSample(string name)
    {
        var data = new ScreenData();
        var file = Path.Combine(content, "samples", name + ".json");
        if (!File.Exists(file))
            return data;
        foreach (var (key, value) in JObject.Parse(File.ReadAllText(file)))
            data.SetValue(key, ToValue(value!));
        return data;
    }

    private static object? ToValue(JToken value) => value switch
    {
        JObject record => ToRecord(record),
        JArray { First.Type: JTokenType.String } texts => texts.ToObject<List<string>>(),
        JArray { First.Type: JTokenType.Integer } numbers => numbers.ToObject<List<int>>(),
        JArray { First.Type: JTokenType.Object } records => ToRecords(records),
        { Type: JTokenType.Integer } => value.Value<int>(),
        { Type: JTokenType.Float } => value.Value<float>(),
        _ => ((JValue)value).Value,
    };

    private static object ToRecords(JArray records)
    {
        var items = records.Select(record => ToRecord((JObject)record)).ToList();
        var list = (System.Collections.IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(items[0].GetType()))!;
        items.ForEach(item => list.Add(item));
        return list;
    }

    private static object ToRecord(JObject record)
    {
        var name = record.Value<string>("class") ?? throw new InvalidDataException($"{record.Path} needs a \"class\"");
        if (name is nameof(Card) or nameof(Shield) or nameof(UICardData))
            return ToCard(name, record.Value<int?>("card"), record.Value<int?>("shield")) ?? throw new InvalidDataException($"{record.Path} names no card or shield");
        var type = Array.Find(typeof(ScreenBase).Assembly.GetTypes(), type => type.Name == name || type.FullName == name) ?? throw new InvalidDataException($"there is no class {name}");
        record.Remove("class");
        if (!type.IsAssignableTo(typeof(IJsonSerialize)))
            return record.ToObject(type)!;
        var read = typeof(JsonDataReader).GetMethod(nameof(JsonDataReader.Deserialize), [typeof(string)])!.MakeGenericMethod(type);
        return read.Invoke(null, [record.ToString()])!;
    }

    /// <summary>Cards and shields come from the master tables: {"class": "Card", "card": 100001010}.</summary>
    private static object? ToCard(string name, int? cardId, int? shieldId) => (GameUtility.Card(cardId), GameUtility.Shield(shieldId)) switch
    {
        ({ } card, _) => name == nameof(UICardData) ? new UICardData(card) : card,
        (_, { } shield) => name == nameof(UICardData) ? new UICardData(shield) : shield,
        _ => null,
    };
}
