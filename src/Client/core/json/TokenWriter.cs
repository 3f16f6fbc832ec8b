using System.Globalization;
using Newtonsoft.Json;

namespace Brannock.Serialization;

/// <summary>Writes JSON tokens in the one text form that servers and stored files have always had.</summary>
internal sealed class TokenWriter : JsonTextWriter
{
    public TokenWriter(TextWriter sink)
        : base(sink)
    {
        CloseOutput = false;
        AutoCompleteOnClose = false;
        Culture = CultureInfo.InvariantCulture;
        DateTimeZoneHandling = DateTimeZoneHandling.RoundtripKind;
        FloatFormatHandling = FloatFormatHandling.String;
    }

    public override void WritePropertyName(string name)
    {
        if (WriteState == WriteState.Start)
            throw new JsonWriterException($"The property {name} stands outside an object.");
        base.WritePropertyName(name);
    }

    public override void WriteValue(float value)
    {
        if (float.IsFinite(value))
            WriteNumber(ShortText(value));
        else
            base.WriteValue(value);
    }

    public override void WriteValue(double value)
    {
        if (double.IsFinite(value))
            WriteNumber(ShortText(value));
        else
            base.WriteValue(value);
    }

    public override void WriteValue(float? value)
    {
        if (value is { } number)
            WriteValue(number);
        else
            WriteNull();
    }

    public override void WriteValue(double? value)
    {
        if (value is { } number)
            WriteValue(number);
        else
            WriteNull();
    }

    /// <summary>The digits that a number surely has, or as many as it takes to tell it from its neighbours.</summary>
    private static string ShortText(float value)
    {
        var text = value.ToString("G7", CultureInfo.InvariantCulture);
        return float.Parse(text, CultureInfo.InvariantCulture) == value ? text : value.ToString("G9", CultureInfo.InvariantCulture);
    }

    private static string ShortText(double value)
    {
        var text = value.ToString("G15", CultureInfo.InvariantCulture);
        return double.Parse(text, CultureInfo.InvariantCulture) == value ? text : value.ToString("G17", CultureInfo.InvariantCulture);
    }

    /// <summary>A whole number keeps a fraction, so that it reads back as a number with one.</summary>
    private void WriteNumber(string text) => WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
}
