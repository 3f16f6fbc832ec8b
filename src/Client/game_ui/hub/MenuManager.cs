using Brannock.CameraController;
using Brannock.ScreenManagement;
using Engine;

/// <summary>The view behind the menu's screens.</summary>
public sealed class MenuManager : SingletonComponent<MenuManager>
{
    [Fill]
    public SceneObject? BackgroundObject { get; set; }

    [Fill]
    public SceneObject? SkyDome { get; set; }

    [Fill]
    public CameraController? MainCamera { get; set; }

    /// <summary>A light for each rank grade, from the lowest.</summary>
    [Fill]
    public List<SceneObject> KeyObjEffectList { get; set; } = [];

    public void SetActiveSkyDome(bool active) => SkyDome?.SetActive(active);

    public void SetActiveMainCamera(bool active) => MainCamera?.SetActiveCamera(active, true);

    public void ToggleBackgroundObject(bool toggle) => BackgroundObject?.SetActive(toggle);

    /// <summary>Lets the light of a rank shine, and no other.</summary>
    /// <param name="grade">The rank grade, less one. Without a light of that number nothing changes.</param>
    public void SetKeyObjEffectList(int grade)
    {
        if (grade < 0 || grade >= KeyObjEffectList.Count)
            return;
        foreach (var (i, light) in KeyObjEffectList.Index())
            light.SetActive(i == grade);
    }

    /// <summary>Has a dialog that covers the whole screen hide the view, from when it is open until it closes.</summary>
    /// <param name="sd">What the dialog is told; a new bag where there is none yet.</param>
    public ScreenData SetCloakActionScreenData(ScreenData? sd)
    {
        sd ??= new ScreenData();
        sd.SetValue("OnCompleteOpen", () => ToggleBackgroundObject(false));
        sd.SetValue("OnPreClose", () => ToggleBackgroundObject(true));
        return sd;
    }
}
