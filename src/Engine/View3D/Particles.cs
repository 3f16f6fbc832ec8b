using System.Numerics;

namespace Engine;

/// <summary>Many small pictures that fly up from the object's place, change on their way and vanish. They begin whenever the object is switched on, and move with it.</summary>
public sealed class Particles : Drawn3D
{
    private Particle[] particles = [];
    private int count;
    private bool isNew;
    private bool isEmitting;
    private double emittedFor;
    private double owed;

    /// <summary>The picture; without one each is a plain square, or a soft light with <see cref="Material.Glow"/>.</summary>
    [Fill]
    public Sprite? Sprite { get; set; }

    /// <summary>How many appear at once at the start.</summary>
    [Fill]
    public int Burst { get; set; }

    /// <summary>How many appear each second.</summary>
    [Fill]
    public float Rate { get; set; }

    /// <summary>For how many seconds they appear; 0 means for ever.</summary>
    [Fill]
    public float Duration { get; set; } = 1;

    /// <summary>The shortest and longest life in seconds.</summary>
    [Fill]
    public Vector2 Lifetime { get; set; } = new(0.5f, 1);

    /// <summary>The lowest and highest speed at the start, in units a second.</summary>
    [Fill]
    public Vector2 Speed { get; set; } = new(1, 2);

    /// <summary>How many degrees they stray from straight up; 180 is every direction.</summary>
    [Fill]
    public float Spread { get; set; } = 180;

    /// <summary>The box around the object's place in which they appear.</summary>
    [Fill]
    public Vector3 Area { get; set; }

    /// <summary>How much faster they fall each second.</summary>
    [Fill]
    public float Gravity { get; set; }

    /// <summary>How many degrees they turn each second, to either side.</summary>
    [Fill]
    public float Spin { get; set; }

    /// <summary>The sizes that they go through in their life, at even distances.</summary>
    [Fill]
    public float[] Sizes { get; set; } = [0.1f];

    /// <summary>The colours that they go through in their life, at even distances.</summary>
    [Fill]
    public Color[] Colors { get; set; } = [Color.White, Color.Clear];

    /// <summary>Whether any are there or still to come, here or in the particles below this object.</summary>
    public bool IsAlive => IsAliveBelow(SceneObject);

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        isNew = true;
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        isNew = false;
        isEmitting = false;
        count = 0;
    }

    protected internal override void OnUpdated()
    {
        if (isNew)
        {
            isNew = false;
            owed = 0;
            emittedFor = 0;
            isEmitting = Rate > 0;
            Emit(Burst);
            return;
        }

        var delta = (float)Stage.Current.Clock.Delta;
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Lifetime)
            {
                particle = particles[--count];
                i--;
                continue;
            }

            particle.Velocity.Y -= Gravity * delta;
            particle.Position += particle.Velocity * delta;
            particle.Angle += particle.Turn * delta;
        }

        if (!isEmitting)
            return;
        owed += Rate * delta;
        Emit((int)owed);
        owed -= (int)owed;
        emittedFor += delta;
        isEmitting = Duration <= 0 || emittedFor < Duration;
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        var place = Transform.LocalToWorld;
        var scale = Vector3.TransformNormal(Vector3.UnitX, place).Length();
        var (right, up) = camera.Axes;
        var (topLeft, bottomRight) = Sprite is null ? (Vector2.Zero, Vector2.One) : Sprite.Uv;
        var quads = list.AddQuads(count, Sprite?.Texture, Material, MaterialValues);
        for (var i = 0; i < count; i++)
        {
            ref readonly var particle = ref particles[i];
            var life = particle.Age / particle.Lifetime;
            var (sin, cos) = MathF.SinCos(particle.Angle);
            var half = SizeAt(life) * scale / 2;
            var x = (right * cos + up * sin) * half;
            var y = (up * cos - right * sin) * half;
            var middle = Vector3.Transform(particle.Position, place);
            var color = (ColorAt(life) * Color).ToBytes();
            quads[i * 4] = new Vertex(middle - x - y, new Vector2(topLeft.X, bottomRight.Y), color);
            quads[i * 4 + 1] = new Vertex(middle - x + y, topLeft, color);
            quads[i * 4 + 2] = new Vertex(middle + x + y, new Vector2(bottomRight.X, topLeft.Y), color);
            quads[i * 4 + 3] = new Vertex(middle + x - y, bottomRight, color);
        }
    }

    private static bool IsAliveBelow(SceneObject at)
    {
        foreach (var component in at.ComponentSpan)
        {
            if (component is Particles particles && (particles.isNew || particles.isEmitting || particles.count > 0))
                return true;
        }

        foreach (var child in at.ChildSpan)
        {
            if (IsAliveBelow(child))
                return true;
        }

        return false;
    }

    private static float Between(Vector2 range) => range.X + (range.Y - range.X) * Chance.Source.NextSingle();

    private void Emit(int born)
    {
        if (count + born > particles.Length)
            Array.Resize(ref particles, Math.Max(particles.Length * 2, count + born));
        for (var i = 0; i < born; i++)
        {
            // Evenly over the part of a sphere around the way up that the spread leaves.
            var cos = 1 - Chance.Source.NextSingle() * (1 - MathF.Cos(Spread * (MathF.PI / 180)));
            var sin = MathF.Sqrt(MathF.Max(0, 1 - cos * cos));
            var (z, x) = MathF.SinCos(Chance.Source.NextSingle() * MathF.Tau);
            particles[count++] = new Particle
            {
                Position = Area * new Vector3(Chance.Source.NextSingle() - 0.5f, Chance.Source.NextSingle() - 0.5f, Chance.Source.NextSingle() - 0.5f),
                Velocity = new Vector3(x * sin, cos, z * sin) * Between(Speed),
                Lifetime = MathF.Max(0.001f, Between(Lifetime)),
                Turn = (Chance.Source.NextSingle() * 2 - 1) * Spin * (MathF.PI / 180),
            };
        }
    }

    private float SizeAt(float life)
    {
        var (index, t) = Key(Sizes.Length, life);
        return t == 0 ? Sizes[index] : Sizes[index] + (Sizes[index + 1] - Sizes[index]) * t;
    }

    private Color ColorAt(float life)
    {
        var (index, t) = Key(Colors.Length, life);
        return t == 0 ? Colors[index] : Color.Lerp(Colors[index], Colors[index + 1], t);
    }

    private static (int Index, float Part) Key(int keys, float life)
    {
        var at = life * (keys - 1);
        return ((int)at, at - (int)at);
    }

    private struct Particle
    {
        public Vector3 Position;
        public Vector3 Velocity;
        public float Age;
        public float Lifetime;
        public float Angle;
        public float Turn;
    }
}
