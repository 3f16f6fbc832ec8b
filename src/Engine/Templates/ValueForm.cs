namespace Engine;

/// <summary>The form in which a value is stored; the member's type tells what becomes of it.</summary>
internal enum ValueForm : byte
{
    Null,
    False,
    True,
    Integer,
    Real,
    Text,
    Numbers,
    Object,
    Transform,
    Component,
    Asset,
    Template,
    Named,
    Parsed,
    List,
    Record,
    Calls,
}
