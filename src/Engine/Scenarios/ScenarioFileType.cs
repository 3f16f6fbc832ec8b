/*
 * The member names begin the asset paths that ScenarioBook builds.
 */
namespace Engine;

public enum ScenarioFileType
{
    Text = 0,
    Texture = 1,
    Sound = 2,
    Other = 3,
}
