Console.WriteLine("Pelican Peaks");
