using Sideline;
using Model = Zanra.CinematicController.Model;

namespace Zanra;

/// <summary>A cheerleader's part in a film. She brings her own moves.</summary>
public partial class CinematicCheerLeader : CinematicCharacter
{
    /// <summary>Takes on a new model by the path of its template.</summary>
    public override SceneObject? CreateModel(string name)
    {
        if (AssetBundleLoader.LoadPrefab(name) is not { } template)
        {
            return null;
        }

        ChangeTo(template);
        MarkAsCast();
        return currentModel;
    }

    /// <summary>Fetches a cheerleader from the court.</summary>
    public override void ReplaceModel(Model model)
    {
        Carry(model.modelObject);
        modelName = model.modelObject.Name;
        MarkAsCast();
    }

    public override bool ReplaceModel(Template template)
    {
        if (template.Name == modelName)
        {
            return false;
        }

        ChangeTo(template);
        return true;
    }

    protected override void Prepare(SceneObject model) => model.Transform.Reset();
}
