/*
 * Lists the languages that PlayerSettings.GetLanguage derives from a stored code, with Ja for
 * unknown codes.
 */
namespace Game.Settings;

public enum GameLanguage
{
    Ja = 0,
    En = 1,
    Zh = 2,
}
