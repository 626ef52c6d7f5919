// The groups of settings in the text of a particle variant, each with its members in the order in which they are applied.

namespace Game.Common.Variants;

/// <summary>A group of settings, given as "kind name name; kind name".</summary>
public abstract class ModuleVariant
{
    /// <summary>
    /// The words that may open a group, matched exactly; a new kind of setting needs its entry here
    /// before a text can use it.
    /// </summary>
    private static readonly Dictionary<string, Type> Kinds = new()
    {
        ["bool"] = typeof(bool),
        ["int"] = typeof(int),
        ["uint"] = typeof(uint),
        ["float"] = typeof(float),
        ["vector2"] = typeof(Vector2),
        ["vector3"] = typeof(Vector3),
        ["curve"] = typeof(MinMaxCurve),
        ["gradient"] = typeof(MinMaxGradient),
    };

    /// <summary>
    /// "bool loop prewarm; float duration" gives three members in that order: loop and prewarm as
    /// bool, duration as float.
    /// </summary>
    protected ModuleVariant(string members)
    {
        // The space belongs to the separator: after a bare ";" the next kind would be read as part
        // of a name.
        foreach (var group in members.Split("; "))
        {
            var words = group.Split(' ');
            // An unknown kind throws here, as does the empty group left by a closing "; ", so such
            // a slip shows as soon as the variant is made.
            var kind = Kinds[words[0]];
            foreach (var name in words[1..])
                Members.Add((name, kind, new()));
        }
    }

    public List<(string Name, Type Kind, VariantMember<object> Member)> Members { get; } = [];
}

public sealed class PSCommonVariant() : ModuleVariant("bool useAutoRandomSeed; uint randomSeed");

/// <summary>
/// duration stands before loop because SetLoop takes the lap from the duration it finds, then sets
/// that to 0.
/// </summary>
public sealed class PSMainVariant()
    : ModuleVariant(
        "float duration; bool loop prewarm; curve startDelay startLifetime startSpeed; bool startSize3D; "
            + "curve startSize startSizeX startSizeY startSizeZ; bool startRotation3D; "
            + "curve startRotation startRotationX startRotationY startRotationZ; float flipRotation; gradient startColor; "
            + "curve gravityModifier; int simulationSpace; float simulationSpeed; bool useUnscaledTime; int scalingMode; "
            + "bool playOnAwake; int emitterVelocityMode maxParticles stopAction cullingMode ringBufferMode; "
            + "vector2 ringBufferLoopRange"
    );

public sealed class PSEmissionVariant() : ModuleVariant("bool enabled; curve rateOverTime rateOverDistance");

/// <summary>
/// An arcSpread above 0 snaps births to steps of the arc: with 0.25, a share of 0.6 becomes 0.5.
/// </summary>
public sealed class PSShapeVariant()
    : ModuleVariant(
        "bool enabled; int shapeType; float angle radius donutRadius radiusThickness arc; int arcMode; float arcSpread; "
            + "curve arcSpeed; float length; vector3 position rotation scale; bool alignToDirection; "
            + "float randomDirectionAmount sphericalDirectionAmount randomPositionAmount"
    );

public sealed class PSVelocityOverLifetimeVariant()
    : ModuleVariant(
        "bool enabled; curve x y z; int space; "
            + "curve orbitalX orbitalY orbitalZ orbitalOffsetX orbitalOffsetY orbitalOffsetZ radial speedModifier"
    );

/// <summary>
/// separateAxes makes Accelerate clamp by limitX and limitY instead of limit; a limit of 0 leaves
/// the speed free.
/// </summary>
public sealed class PSLimitVelocityOverLifetimeVariant()
    : ModuleVariant(
        "bool enabled separateAxes; curve limit limitX limitY limitZ; int space; float dampen; curve drag; "
            + "bool multiplyDragByParticleSize multiplyDragByParticleVelocity"
    );

public sealed class PSForceOverLifetimeVariant() : ModuleVariant("bool enabled; curve x y z; int space; bool randomized");

public sealed class PSColorOverLifetimeVariant() : ModuleVariant("bool enabled; gradient color");

public sealed class PSSizeOverLifetimeVariant() : ModuleVariant("bool enabled separateAxes; curve size x y z");

/// <summary>
/// The size curve is read at the speed's place in range: with 1 to 5, a speed of 3 reads it at 0.5.
/// </summary>
public sealed class PSSizeBySpeedVariant() : ModuleVariant("bool enabled separateAxes; curve size x y z; vector2 range");

public sealed class PSRotationOverLifetimeVariant() : ModuleVariant("bool enabled separateAxes; curve x y z");

/// <summary>
/// Tiles count only in mode 0. With 4 by 2 of them there are 8 frames, or 4 when animation is 1;
/// the particle's Luck then picks the row.
/// </summary>
public sealed class PSTextureSheetAnimationVariant()
    : ModuleVariant(
        "bool enabled; int mode numTilesX numTilesY animation rowMode timeMode; vector2 speedRange; curve frameOverTime; "
            + "float fps; curve startFrame; int cycleCount uvChannelMask"
    );

/// <summary>
/// minParticleSize is applied after maxParticleSize in KeepInBounds, so it wins where the two
/// conflict.
/// </summary>
public sealed class PSRendererVariant()
    : ModuleVariant(
        "int renderMode; float cameraVelocityScale velocityScale lengthScale normalDirection; int sortMode; "
            + "float sortingFudge minParticleSize maxParticleSize; int alignment; vector3 flip; bool allowRoll; vector3 pivot; "
            + "uint renderingLayerMask; int shadowCastingMode; bool receiveShadows; float shadowBias; "
            + "int motionVectorGenerationMode sortingLayerID sortingOrder lightProbeUsage reflectionProbeUsage"
    );
