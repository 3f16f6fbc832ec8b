using Newtonsoft.Json.Converters;

/// <summary>Lets JSON hold the names of an enumeration's members.</summary>
public sealed class MyEnumConverter : StringEnumConverter;
