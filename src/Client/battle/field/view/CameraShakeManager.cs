/*
 * Play copies a template onto this object and lists the copy, and each late update combines the
 * listed shakes into one view override. Stopping only lets a shake run out; the late update
 * removes and destroys it once it is done.
 */
using System.Numerics;
using Engine;

namespace Game.Battle;

/// <summary>Shakes what the camera on its object sees, without moving the camera.</summary>
public sealed class CameraShakeManager : SingletonComponent<CameraShakeManager>
{
    private readonly List<CameraShake> m_activeShakes = [];

    [Fill]
    private List<CameraShake> shakePrefabList = [];

    public Camera Camera => GetComponent<Camera>()!;

    /// <summary>Starts the shake whose template has this name; null where there is none.</summary>
    public CameraShake? Play(string name)
    {
        if (shakePrefabList.Find(template => template.Name == name)?.CopyObject(SceneObject) is not CameraShake shake)
            return null;
        m_activeShakes.Add(shake);
        return shake;
    }

    public void Stop(CameraShake? shake, bool immediate) => shake?.Finish(immediate);

    public void StopAll(bool immediate)
    {
        foreach (var shake in m_activeShakes)
            Stop(shake, immediate);
    }

    protected override void OnLateUpdated()
    {
        if (m_activeShakes.Count == 0)
            return;
        // Cleared before Camera.View is read below, so that shakes do not build on last frame's
        // override; it also stays cleared once the last shake has ended.
        Camera.ViewOverride = null;
        var shaken = Matrix4x4.Identity;
        // Runs backwards because RemoveAt moves only the entries already visited.
        for (var i = m_activeShakes.Count - 1; i >= 0; i--)
        {
            var shake = m_activeShakes[i];
            shaken = shake.ComputeMatrix() * shaken;
            if (!shake.IsDone())
                continue;
            m_activeShakes.RemoveAt(i);
            shake.SceneObject.Destroy();
        }

        if (m_activeShakes.Count > 0)
            Camera.ViewOverride = Camera.View * shaken;
    }
}
